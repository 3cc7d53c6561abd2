import type { Visitor } from "../access/visitor";
import type { Outbox } from "../outbox";
import type { AccountDirectory } from "../platform/account-records";
import type { FileStore } from "../platform/files";
import type { Store } from "../store";

export type OperationContext = {
  /** The caller, with the rights that stored records give. */
  caller: Visitor;
  /** The caller's network address. */
  address: string;
  store: Store;
  accounts: AccountDirectory;
  files: FileStore;
  outbox: Outbox;
  now: number;
};

/** The handlers of an area's operations. The compiler reports missing ones. */
export type Handlers<Operations extends Record<keyof Operations, (payload: never) => unknown>> = {
  [Name in keyof Operations]: (
    payload: Parameters<Operations[Name]>[0],
    context: OperationContext,
  ) => ReturnType<Operations[Name]> | Promise<ReturnType<Operations[Name]>>;
};
