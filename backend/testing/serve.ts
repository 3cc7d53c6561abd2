/*
 * Puts back-end services behind a real HTTP server that only this machine can reach. A request
 * goes to the first service that matches its path, so their order counts, and what a service
 * throws is sent as the response.
 */
import { once } from "node:events";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { type Service, sendError } from "../http";

type Served = { port: number; stop: () => void };

/** Serves some services of the back end in this process, on a free port. */
export const serve = (...services: Service[]): Promise<Served> => serveAt(0, ...services);

export async function serveAt(port: number, ...services: Service[]): Promise<Served> {
  const server = createServer(async (request, response) => {
    const url = new URL(request.url ?? "/", `http://${request.headers.host}`);
    const service = services.find(({ matches }) => matches(url.pathname));
    try {
      await service?.handle({ request, response, url });
    } catch (error) {
      sendError(response, error);
    }
  });
  await once(server.listen(port, "127.0.0.1"), "listening");
  return {
    port: (server.address() as AddressInfo).port,
    // Open keep-alive connections would otherwise hold the server up.
    stop: () => server.close().closeAllConnections(),
  };
}
