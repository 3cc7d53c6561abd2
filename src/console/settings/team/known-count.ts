import type { LiveState } from "../../../platform/live";

/** How many there are, once that is known. */
export const knownCount = (
  { loading, failed }: Pick<LiveState, "loading" | "failed">,
  count: number,
): string | number => (loading ? "…" : failed ? "—" : count);
