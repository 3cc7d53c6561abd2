import type { Visitor } from "../access/visitor";
import type { Outbox } from "../outbox";
import type { Accounts } from "../platform/accounts";
import type { Files } from "../platform/files";
import type { Store } from "../store";

export type OperationContext = {
  /** Who asks, with the rights that the stored records give. */
  caller: Visitor;
  /** The network address that the call came from. */
  address: string;
  store: Store;
  accounts: Accounts;
  files: Files;
  outbox: Outbox;
  now: number;
};

/** The server's side of an area's operations; the compiler tells which are still missing. */
export type Handlers<Operations extends Record<keyof Operations, (payload: never) => unknown>> = {
  [Name in keyof Operations]: (
    payload: Parameters<Operations[Name]>[0],
    context: OperationContext,
  ) => ReturnType<Operations[Name]> | Promise<ReturnType<Operations[Name]>>;
};
