import { parseArgs, type ParseArgsConfig } from 'node:util'

/** The command can't do what it was asked for. */
export function refuse(why: string): never {
  console.error(why)
  process.exit(2)
}

/** Reads the command line, or says in a sentence what it does not know. */
export function readParameters<T extends ParseArgsConfig>(config: T) {
  try {
    return parseArgs(config)
  } catch (error) {
    // Only the first sentence: the rest of Node.js's message confuses.
    const [reason] = (error as Error).message.split('. ')
    const known = Object.keys(config.options ?? {}).map(name => `--${name}`)
    return refuse(`${reason}. Known options: ${known.join(', ')}`)
  }
}
