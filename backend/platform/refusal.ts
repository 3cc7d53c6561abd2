import { asPlatformError, PlatformError } from "../errors";

export const permissionDenied = () =>
  new PlatformError("permission-denied", "Missing or insufficient permissions.");

/** Converts an error for the browser, and logs unexpected ones in full. */
export function toRefusal(error: unknown): PlatformError {
  const refusal = asPlatformError(error);
  if (refusal !== error) console.error("[documents]", error);
  return refusal;
}
