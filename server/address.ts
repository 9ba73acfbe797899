import type { AddressInfo } from 'node:net'
import type { FastifyInstance } from 'fastify'

/** Where this machine reaches the server. */
export const localAddress = (app: FastifyInstance): string => `http://localhost:${(app.server.address() as AddressInfo).port}/`
