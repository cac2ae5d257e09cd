import { parseArgs } from 'node:util'
import { GUIDE } from '@/service/estate/users'
import { startServer, type ServerOptions } from '@/service/server'

type Served = Pick<ServerOptions, 'folder' | 'developmentPort'>

/** Serves on the port that the command line names, and says where, or why not. */
export async function serve(command: string, usualPort: number, served: Served): Promise<void> {
  const { values } = parseArgs({
    options: {
      port: { type: 'string', default: String(usualPort) },
      forward: { type: 'string', multiple: true, default: [] },
    },
  })
  const port = Number(values.port)
  try {
    const { address } = await startServer({ port, forwards: values.forward, ...served })
    console.log(`Amperio runs at ${address} (user name ${GUIDE.name}, password ${GUIDE.password})`)
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error
    console.error(`Port ${port} is taken. Choose another: ${command} -- --port ${port + 10}`)
    process.exit(1)
  }
}
