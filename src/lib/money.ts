import { formatNumber } from "./numbers";

/** The rounding error of floating-point sums: 12500 × 0.3006 is slightly less than 3757.5. */
const hair = (amount: number): number => Math.abs(amount) * 8 * Number.EPSILON;

/** Rounds to the nearest whole number; halves go up. */
export const roundHalfUp = (amount: number): number => Math.floor(amount + 0.5 + hair(amount));

/** As `roundHalfUp`, with a number of decimals. */
export const roundTo = (amount: number, decimals: number): number =>
  roundHalfUp(amount * 10 ** decimals) / 10 ** decimals;

/** Rounds down to a multiple of `step`. */
export const roundDownTo = (amount: number, step: number): number =>
  Math.floor(amount / step + hair(amount / step)) * step;

/** Rounds up to a multiple of `step`. */
export const roundUpTo = (amount: number, step: number): number =>
  Math.ceil(amount / step - hair(amount / step)) * step;

const finite = (amount: number): number => (Number.isFinite(amount) ? amount : 0);

/** "৳1,200", with decimals if the amount has any. */
export const formatTaka = (amount: number): string => `৳${formatNumber(finite(amount))}`;

/** "৳1,200": whole Taka. */
export const formatTakaRounded = (amount: number): string =>
  formatTaka(roundHalfUp(finite(amount)));

/** As `formatTakaRounded`, but "−৳200" for a negative amount. */
export const formatTakaSigned = (amount: number): string =>
  `${amount < 0 ? "−" : ""}${formatTakaRounded(Math.abs(amount))}`;

/** "¥3,500", with decimals if the amount has any. */
export const formatYen = (amount: number): string => `¥${formatNumber(finite(amount))}`;

/** "¥3,500": whole Yen. */
export const formatYenRounded = (amount: number): string => formatYen(roundHalfUp(finite(amount)));
