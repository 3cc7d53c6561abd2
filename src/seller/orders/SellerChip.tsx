/*
 * Draws the small labels of seller orders: a general chip coloured by tone, and on top of it a
 * countdown chip whose tone and icon follow the urgency level.
 */
import { Clock3, TriangleAlert } from "lucide-react";
import type { ReactNode } from "react";
import { useLang } from "../../base/lang";
import type { ShipCountdown } from "./fulfilment";

const TONES = {
  red: "bg-[#FEE2E2] text-live",
  amber: "bg-[#FEF3C7] text-[#92400E]",
  yellow: "bg-[#FFF3C4] text-shop-ink",
  violet: "bg-[#EDE9FE] text-[#5B21B6]",
  blue: "bg-[#DBEAFE] text-info",
  green: "bg-[#DCFCE7] text-success",
  grey: "bg-[#F3F4F6] text-[#374151]",
  dark: "bg-ink text-white",
  alarm: "bg-live text-white",
};

/**
 * Follows the keys of `TONES`, so a new colour there is at once a valid tone.
 */
export type SellerChipTone = keyof typeof TONES;

/** A small coloured label on an order. */
export const SellerChip = ({ tone, children }: { tone: SellerChipTone; children: ReactNode }) => (
  <span
    className={`inline-flex items-center gap-1 rounded-full px-2.5 py-0.5 font-semibold text-xs tabular-nums ${TONES[tone]}`}
  >
    {children}
  </span>
);

/**
 * `as const` keeps the values as literal types; as plain strings they wouldn't be accepted as a
 * `SellerChipTone`.
 */
const URGENCY = { late: "alarm", soon: "amber", ok: "grey" } as const;

/** The time left until the parcel must be handed over. */
export function ShipByChip({ countdown: { level, text } }: { countdown: ShipCountdown }) {
  const { say } = useLang();
  // Lateness also changes the icon, so it doesn't depend on colour alone.
  const Icon = level === "late" ? TriangleAlert : Clock3;
  return (
    <SellerChip tone={URGENCY[level]}>
      <Icon size={12} aria-hidden="true" className="shrink-0" />
      {say(text)}
    </SellerChip>
  );
}
