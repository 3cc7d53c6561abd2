import { ownValue } from "../../lib/records";
import { KIND_COLORS } from "./kind-colors";
import type { PillStyle } from "./order-status";

export function Pill({ label, bg, color }: PillStyle) {
  return (
    <span
      className="inline-flex items-center whitespace-nowrap rounded-full px-2 py-0.5 font-bold text-[11px] leading-4"
      style={{ background: bg, color }}
    >
      {label}
    </span>
  );
}

/** Names the service that an order belongs to. */
export function KindPill({ kind }: { kind: string }) {
  const { label, tint, text } = ownValue(KIND_COLORS, kind) ?? KIND_COLORS.shop;
  return <Pill label={label} bg={tint} color={text} />;
}
