/*
 * Draws a small rounded label whose text and background colours come as a pair from one table. The
 * tone type is taken from the table's keys, so a new row is at once a valid tone.
 */
import type { ReactNode } from "react";

const COLORS = {
  amber: { color: "#92400E", background: "#FFFBEB" },
  blue: { color: "#1E40AF", background: "#EFF6FF" },
  red: { color: "#B91C1C", background: "#FEF2F2" },
  green: { color: "#166534", background: "#EDF7F2" },
  grey: { color: "#59636E", background: "#F5F6F7" },
};

export type BidChipTone = keyof typeof COLORS;

/** A short coloured status label. */
export const BidChip = ({ tone, children }: { tone: BidChipTone; children: ReactNode }) => (
  <span
    style={COLORS[tone]}
    className="inline-flex items-center gap-1.5 rounded-full px-2.5 py-0.5 font-semibold text-xs"
  >
    {children}
  </span>
);
