const COLORS = {
  action: "bg-action text-action-on hover:bg-action-hover",
  plain: "border border-line-strong bg-white text-ink hover:bg-alt",
  shop: "bg-shop text-shop-on hover:bg-shop-hover",
  proxy: "bg-proxy text-proxy-on hover:bg-proxy-hover",
  auction: "bg-auction text-auction-on hover:bg-auction-hover",
  wallet: "bg-wallet text-wallet-ink hover:bg-wallet-hover",
  b2b: "bg-b2b text-white hover:bg-b2b-dark",
};

const SIZES = {
  normal: "min-h-11 gap-2 px-5 py-2 text-base",
  /** For cards, rows and notices. Full height on touch screens. */
  small: "min-h-9 gap-1.5 px-3 py-1 text-sm pointer-coarse:min-h-11",
};

export type ButtonColor = keyof typeof COLORS;
export type ButtonSize = keyof typeof SIZES;

/**
 * Returns the style of a button, also for links that look like one. Floating elements never cover
 * it.
 */
export const buttonClass = (color: ButtonColor = "action", size: ButtonSize = "normal"): string =>
  `never-covered inline-flex items-center justify-center wrap-break-word rounded-card text-center font-semibold transition-colors disabled:opacity-60 ${SIZES[size]} ${COLORS[color]}`;
