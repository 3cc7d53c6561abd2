import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { afterAll } from "vitest";
import type { Backend } from "../backend";

declare global {
  /** The back end of this test file. The site's modules are connected to it. */
  var backend: Backend;
}

const server = createServer((request, response) => {
  if (!backend.handle(request, response)) response.writeHead(404).end();
});
await new Promise<void>((resolve) => server.listen(0, "127.0.0.1", resolve));

// Set the port first: modules read their settings once, when they are loaded.
import.meta.env.VITE_LOCAL_BACKEND_PORT = String((server.address() as AddressInfo).port);
const { createBackend } = await import("../backend");
globalThis.backend = createBackend({ folder: null, passwordCost: 2 });

afterAll(() => {
  server.closeAllConnections();
  server.close();
  backend.close();
});
