import type { Result } from "../lib/result";
import { callOperation } from "../platform/operations";
import type { OrderOperations } from "./operations";

/** Calls an operation of this area; `fallback` is what people read of any other failure. */
export const callOrderOperation = <Name extends keyof OrderOperations>(
  name: Name,
  payload: Parameters<OrderOperations[Name]>[0],
  fallback: string,
  tag = `[v4 orders] ${name} failed:`,
): Promise<Result<ReturnType<OrderOperations[Name]>>> =>
  callOperation<Name>(name, payload, { fallback, tag }) as Promise<
    Result<ReturnType<OrderOperations[Name]>>
  >;
