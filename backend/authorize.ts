import { Visitor } from "./access/visitor";
import type { Caller } from "./caller";
import { reject } from "./errors";
import type { Store } from "./store";

/** Returns the caller with the rights that stored records give. Rejects closed accounts. */
export function authorize(caller: Caller, { get }: Pick<Store, "get">): Visitor {
  const visitor = new Visitor(caller, get);
  if (visitor.isBlocked)
    reject("permission-denied", { en: "This account is closed.", bn: "এই অ্যাকাউন্টটি বন্ধ করা হয়েছে।" });
  return visitor;
}
