import { spawn } from 'node:child_process'
import { performance } from 'node:perf_hooks'
import { ROOT } from './root'

export type Outcome = { readonly isGood: boolean; readonly output: string }

export const seconds = (since: number) => `${((performance.now() - since) / 1000).toFixed(1)} s`

/** Runs a program of `node_modules/.bin`, and keeps what it prints. */
export function runProgram(
  program: string,
  parameters: readonly string[],
  environment: Readonly<Record<string, string>> = {},
): Promise<Outcome> {
  return new Promise(resolve => {
    const child = spawn(`node_modules/.bin/${program}`, parameters, {
      cwd: ROOT,
      env: { ...process.env, ...environment },
      stdio: ['ignore', 'pipe', 'pipe'],
    })
    const output: Buffer[] = []
    child.stdout.on('data', chunk => output.push(chunk))
    child.stderr.on('data', chunk => output.push(chunk))
    child.on('error', error => resolve({ isGood: false, output: error.message }))
    child.on('close', code =>
      resolve({ isGood: code === 0, output: Buffer.concat(output).toString() }),
    )
  })
}

/** Names a step when it begins, and with its time at its end; a failing one shows what it printed. */
export async function runStep<T extends Outcome>(name: string, work: () => Promise<T>): Promise<T> {
  const start = performance.now()
  console.log(`  ${name} …`)
  const outcome = await work()
  console.log(`${outcome.isGood ? '✓' : '✗'} ${name} (${seconds(start)})`)
  if (!outcome.isGood) console.log(outcome.output)
  return outcome
}
