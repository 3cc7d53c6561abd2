import { PlatformError } from "../errors";

/** For random actions, which may be refused. Other errors are thrown again. */
export function ignoreRefusal(error: unknown): void {
  // Wrong sums are a fault of the code, whatever people try.
  const isFault = !(error instanceof PlatformError) || error.message.includes("don't add up");
  if (isFault) throw error;
}
