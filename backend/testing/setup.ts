import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { afterAll } from "vitest";
import { type Backend, createBackend } from "../backend";

declare global {
  /** The back end that the site's modules talk to in this test file. */
  var backend: Backend;
}

globalThis.backend = createBackend({ folder: null, passwordCost: 2 });

const server = createServer((request, response) => {
  if (!backend.handle(request, response)) response.writeHead(404).end();
});
await new Promise<void>((resolve) => server.listen(0, "127.0.0.1", resolve));

// The site reads its settings when its modules load, which is after this file.
import.meta.env.VITE_LOCAL_BACKEND_PORT = String((server.address() as AddressInfo).port);

afterAll(() => {
  server.closeAllConnections();
  server.close();
  backend.close();
});
