/*
 * Gathers the handlers of all areas into one table and builds the function that runs one of them
 * by name. A call looks up its handler, works out the caller's rights from the store, and runs the
 * handler with the shared services and a single `now`. Because the function is async, an unknown
 * name reaches the caller as a rejected promise.
 */
import type { Operations } from "../../src/operations";
import { authorize } from "../authorize";
import type { Caller } from "../caller";
import { PlatformError } from "../errors";
import { withPages } from "../japan/pages";
import { accountOperations } from "./account";
import { affiliateOperations } from "./affiliate";
import { auctionOperations } from "./auction";
import { chatOperations } from "./chat";
import { documentOperations } from "./documents";
import type { Handlers, OperationContext } from "./handlers";
import { bidOperations } from "./japan-bids";
import { orderOperations } from "./order";
import { pickOperations } from "./picks";
import { proxyOperations } from "./proxy";
import { sellerOperations } from "./seller";
import { shopOperations } from "./shop";
import { siteOperations } from "./site";
import { staffOperations } from "./staff";
import { staffLists } from "./staff/lists";
import { writeOperations } from "./write";

/** All operations that the site can call. */
export const handlers: Handlers<Operations> = {
  ...documentOperations,
  ...shopOperations,
  ...orderOperations,
  ...siteOperations,
  ...staffOperations,
  ...staffLists,
  ...accountOperations,
  ...pickOperations,
  ...proxyOperations,
  ...auctionOperations,
  ...bidOperations,
  ...chatOperations,
  ...affiliateOperations,
  ...sellerOperations,
  ...writeOperations,
};

/**
 * The name is known only at run time, so the payload's type is lost here and handlers have to
 * check what they receive.
 */
type AnyHandler = (payload: unknown, context: OperationContext) => unknown;

export const createOperations =
  (services: Omit<OperationContext, "caller" | "address" | "now">) =>
  async (name: string, payload: unknown, caller: Caller, address = ""): Promise<unknown> => {
    // A plain lookup would also find inherited names such as "toString"; the own-property check
    // turns these into unknown operations.
    const handler = Object.hasOwn(handlers, name) && handlers[name as keyof Operations];
    if (!handler) {
      console.warn(`[operations] "${name}" is called, but nobody has written it yet.`);
      throw new PlatformError("unimplemented", `${name} is not available yet.`);
    }
    // Object() turns null or undefined into an empty object and hands an existing object on
    // unchanged. The caller, address and time come after the services, so they win over fields of
    // the same name.
    return withPages(() =>
      // Some callers send no payload, but handlers expect an object.
      (handler as AnyHandler)(Object(payload), {
        ...services,
        caller: authorize(caller, services.store),
        address,
        now: Date.now(),
      }),
    );
  };
