/*
 * Draws small rounded labels, either with colours given by the caller or with those of an order's
 * service.
 */
import { ownValue } from "../../lib/records";
import { KIND_COLORS } from "./kind-colors";
import type { PillStyle } from "./order-status";

type PillProps = PillStyle & {
  /** Allows a long label to wrap. */
  wraps?: boolean;
};

export function Pill({ label, bg, color, wraps = false }: PillProps) {
  return (
    <span
      className={`inline-flex items-center rounded-full px-2 py-0.5 font-bold text-[11px] leading-4 ${wraps ? "" : "whitespace-nowrap"}`}
      style={{ background: bg, color }}
    >
      {label}
    </span>
  );
}

/** Shows the service of an order. */
export function KindPill({ kind }: { kind: string }) {
  // A kind for which the lookup finds nothing is shown as a shop order, label included.
  const { label, tint, text } = ownValue(KIND_COLORS, kind) ?? KIND_COLORS.shop;
  // The pale `tint` is the ground and `text` the letters: "proxy" gives #1E40AF on #EFF6FF.
  return <Pill label={label} bg={tint} color={text} />;
}
