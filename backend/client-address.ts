import { AsyncLocalStorage } from "node:async_hooks";

const current = new AsyncLocalStorage<string>();

/** The network address that the present work is done for; empty for the server's own work. */
export const clientAddress = (): string => current.getStore() ?? "";

/** Everything that the work leads to, however late, is done for this machine. */
export const runForClient = <T>(machine: string, work: () => T): T => current.run(machine, work);
