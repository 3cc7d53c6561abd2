import type { Operations } from "../../src/operations";
import { Visitor } from "../access/rules";
import type { Caller } from "../caller";
import { PlatformError } from "../errors";
import { walletOperations } from "./account";
import { affiliateOperations } from "./affiliate";
import { documentOperations } from "./documents";
import type { Handlers, OperationContext } from "./handlers";
import { orderOperations } from "./order";
import { orderLookupOperations } from "./order/lookup";
import { pickOperations } from "./picks";
import { shopOperations } from "./shop";
import { siteOperations } from "./site";

/** All that the site can call. */
const handlers: Handlers<Operations> = {
  ...documentOperations,
  ...shopOperations,
  ...orderOperations,
  ...orderLookupOperations,
  ...siteOperations,
  ...walletOperations,
  ...pickOperations,
  ...affiliateOperations,
};

type AnyHandler = (payload: unknown, context: OperationContext) => unknown;

export const createOperations =
  (services: Omit<OperationContext, "caller" | "address" | "now">) =>
  async (name: string, payload: unknown, caller: Caller, address = ""): Promise<unknown> => {
    const handler = Object.hasOwn(handlers, name) && handlers[name as keyof Operations];
    if (!handler) {
      console.warn(`[operations] "${name}" is called, but nobody has written it yet.`);
      throw new PlatformError("unimplemented", `${name} is not available yet.`);
    }
    const visitor = new Visitor(caller, services.store.get);
    if (visitor.isBlocked) throw new PlatformError("permission-denied", "This account is closed.");
    return (handler as AnyHandler)(payload, {
      ...services,
      caller: visitor,
      address,
      now: Date.now(),
    });
  };
