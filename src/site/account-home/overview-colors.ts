/** Colours by service. */
export const OVERVIEW_TONES = {
  shop: {
    solid: "#FFC42E",
    onSolid: "#1A1A1A",
    ink: "#8A5300",
    tint: "#FFF7D6",
    border: "#F7D774",
  },
  proxy: {
    solid: "#2563EB",
    onSolid: "#FFFFFF",
    ink: "#1E40AF",
    tint: "#EFF6FF",
    border: "#BFD4FE",
  },
  auction: {
    solid: "#DC2626",
    onSolid: "#FFFFFF",
    ink: "#B91C1C",
    tint: "#FEF2F2",
    border: "#FCC8C8",
  },
  wallet: {
    solid: "#16A34A",
    onSolid: "#FFFFFF",
    ink: "#166534",
    tint: "#F0FDF4",
    border: "#BBF7D0",
  },
  neutral: {
    solid: "#191919",
    onSolid: "#FFFFFF",
    ink: "#374151",
    tint: "#F3F4F6",
    border: "#E5E7EB",
  },
} as const;

/**
 * Taken from the keys above, so a new tone is accepted as soon as it has colours, and removing one
 * makes the code that still names it fail the type check.
 */
export type OverviewTone = keyof typeof OVERVIEW_TONES;

/**
 * Each background belongs with its text colour. Change them as a pair, or the label may become
 * hard to read.
 */
export const PILL_COLORS = {
  amber: { background: "#FEF3C7", color: "#92400E" },
  blue: { background: "#DBEAFE", color: "#1E40AF" },
  green: { background: "#DCFCE7", color: "#166534" },
  red: { background: "#FEE2E2", color: "#B91C1C" },
  grey: { background: "#F3F4F6", color: "#4B5563" },
} as const;

/**
 * Follows the keys in the same way, so there is no second list to keep up to date.
 */
export type PillColor = keyof typeof PILL_COLORS;
