import { type Answer, callOperation, type RefusalCode } from "../platform/operations";
import type { OrderOperations } from "./operations";

/** Under these codes the back end refuses in words that are written for people. */
const FOR_PEOPLE: readonly RefusalCode[] = [
  "invalid-argument",
  "permission-denied",
  "failed-precondition",
  "already-exists",
  "not-found",
  "unauthenticated",
];

/** Calls an operation of this area; `fallback` is what people read of any other failure. */
export const callOrderOperation = <Name extends keyof OrderOperations>(
  name: Name,
  payload: Parameters<OrderOperations[Name]>[0],
  fallback: string,
  tag = `[v4 orders] ${name} failed:`,
): Promise<Answer<ReturnType<OrderOperations[Name]>>> =>
  callOperation<Name>(name, payload, { fallback, readable: FOR_PEOPLE, tag }) as Promise<
    Answer<ReturnType<OrderOperations[Name]>>
  >;
