const COLORS = {
  action: "bg-action text-action-on hover:bg-action-hover",
  plain: "border border-line-strong bg-white text-ink hover:bg-alt",
  shop: "bg-shop text-shop-on hover:bg-shop-hover",
  proxy: "bg-proxy text-proxy-on hover:bg-proxy-hover",
  auction: "bg-auction text-auction-on hover:bg-auction-hover",
};

export type ButtonColor = keyof typeof COLORS;

/** Look of a button, also for links that stand in for one. */
export const buttonClass = (color: ButtonColor = "action"): string =>
  `inline-flex min-h-11 items-center justify-center gap-2 rounded-card px-5 py-2 text-center font-semibold text-base transition-colors disabled:opacity-60 ${COLORS[color]}`;
