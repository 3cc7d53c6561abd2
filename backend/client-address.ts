import { AsyncLocalStorage } from "node:async_hooks";
import type { IncomingMessage } from "node:http";

const current = new AsyncLocalStorage<string>();

/**
 * Network address of the client whose request is being handled; empty for the server's own work.
 */
export const clientAddress = (): string => current.getStore() ?? "";

/** Counts all work that this call starts, even later, as work for this client. */
export const runForClient = <T>(client: string, work: () => T): T => current.run(client, work);

/** The hosted platform connects by itself, and names the client in a header. */
export const addressOf = ({ socket }: IncomingMessage): string =>
  clientAddress() || socket.remoteAddress || "";
