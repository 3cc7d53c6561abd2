import { asPlatformError, PlatformError } from "../errors";

export const permissionDenied = () =>
  new PlatformError("permission-denied", "Missing or insufficient permissions.");

/** The error as a browser hears it; what nobody expected goes to the log in full. */
export function toRefusal(error: unknown): PlatformError {
  const refusal = asPlatformError(error);
  if (refusal !== error) console.error("[documents]", error);
  return refusal;
}
