import { GUIDE } from '@/service/estate/users'
import { startServer, type ServerOptions } from '@/service/server'
import { readParameters, refuse } from './parameters'

export type ServeParameters = { readonly port: number; readonly forwards: readonly string[] }

/** Read before anything is built. */
export function readServeParameters(usualPort: number): ServeParameters {
  const { values } = readParameters({
    options: {
      port: { type: 'string', default: String(usualPort) },
      forward: { type: 'string', multiple: true, default: [] },
    },
  })
  const port = Number(values.port)
  if (!(port > 0 && port < 65_536)) refuse(`${values.port} is no port.`)
  return { port, forwards: values.forward }
}

type Served = Pick<ServerOptions, 'folder' | 'developmentPort'>

/** Serves on the port that the command line names, and says where, or why not. */
export async function serve(
  command: string,
  parameters: ServeParameters,
  served: Served,
): Promise<void> {
  const { port } = parameters
  try {
    const { address } = await startServer({ ...parameters, ...served })
    console.log(`Amperio runs at ${address} (user name ${GUIDE.name}, password ${GUIDE.password})`)
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error
    console.error(`Port ${port} is taken. Choose another: ${command} -- --port ${port + 10}`)
    process.exit(1)
  }
}
