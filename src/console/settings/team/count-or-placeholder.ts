import type { LiveState } from "../../../platform/live";

/** The count, or a placeholder while it is unknown. */
export const countOrPlaceholder = (
  { loading, failed }: Pick<LiveState, "loading" | "failed">,
  count: number,
): string | number => (loading ? "…" : failed ? "—" : count);
