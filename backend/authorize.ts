import { Visitor } from "./access/visitor";
import type { Caller } from "./caller";
import { reject } from "./errors";
import type { Store } from "./store";

/** Who asks, with the rights that the stored records give. A closed account gets no further. */
export function authorize(caller: Caller, { get }: Pick<Store, "get">): Visitor {
  const visitor = new Visitor(caller, get);
  if (visitor.isBlocked)
    reject("permission-denied", { en: "This account is closed.", bn: "এই অ্যাকাউন্টটি বন্ধ করা হয়েছে।" });
  return visitor;
}
