import { useState } from "react";

/** With more rows than this, an open form would push some of them off a laptop's screen. */
export const FEW_ROWS = 4;

/**
 * The row whose form is open without a press: the first one of a short list and, when it is done,
 * the next. Rows that arrive meanwhile change nothing.
 */
export function useFirstOpen(keys: readonly string[]): string | null {
  const [open, setOpen] = useState<string | null>(null);
  if (open !== null && keys.includes(open)) return open;
  const next = keys.length <= FEW_ROWS ? (keys[0] ?? null) : null;
  if (next !== open) setOpen(next);
  return next;
}
