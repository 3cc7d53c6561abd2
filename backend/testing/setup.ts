import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { afterAll } from "vitest";
import type { Backend } from "../backend";

declare global {
  /** The back end that the site's modules talk to in this test file. */
  var backend: Backend;
}

const server = createServer((request, response) => {
  if (!backend.handle(request, response)) response.writeHead(404).end();
});
await new Promise<void>((resolve) => server.listen(0, "127.0.0.1", resolve));

// Settings are read once, when the first module asks for them; the back end's modules do too.
import.meta.env.VITE_LOCAL_BACKEND_PORT = String((server.address() as AddressInfo).port);
const { createBackend } = await import("../backend");
globalThis.backend = createBackend({ folder: null, passwordCost: 2 });

afterAll(() => {
  server.closeAllConnections();
  server.close();
  backend.close();
});
