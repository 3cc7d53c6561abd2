import { formatNumber } from "./numbers";

/** Sums of binary fractions miss the exact figure by a hair: 12500 × 0.3006 is a little under 3757.5. */
const hair = (amount: number): number => Math.abs(amount) * 8 * Number.EPSILON;

/** Whole amount nearest to `amount`; halves go up. */
export const roundHalfUp = (amount: number): number => Math.floor(amount + 0.5 + hair(amount));

/** As `roundHalfUp`, to so many decimals. */
export const roundTo = (amount: number, decimals: number): number =>
  roundHalfUp(amount * 10 ** decimals) / 10 ** decimals;

/** The multiple of `step` that is not above `amount`. */
export const roundDownTo = (amount: number, step: number): number =>
  Math.floor(amount / step + hair(amount / step)) * step;

/** The multiple of `step` that is not below `amount`. */
export const roundUpTo = (amount: number, step: number): number =>
  Math.ceil(amount / step - hair(amount / step)) * step;

const finite = (amount: number): number => (Number.isFinite(amount) ? amount : 0);

/** "৳1,200": the amount as it is, cents included if there are any. */
export const formatTaka = (amount: number): string => `৳${formatNumber(finite(amount))}`;

/** "৳1,200": whole Taka. */
export const formatTakaRounded = (amount: number): string =>
  formatTaka(roundHalfUp(finite(amount)));

/** As `formatTakaRounded`, "−৳200" for what is taken off. */
export const formatTakaSigned = (amount: number): string =>
  `${amount < 0 ? "−" : ""}${formatTakaRounded(Math.abs(amount))}`;

/** "¥3,500": the amount as it is. */
export const formatYen = (amount: number): string => `¥${formatNumber(finite(amount))}`;

/** "¥3,500": whole Yen. */
export const formatYenRounded = (amount: number): string => formatYen(roundHalfUp(finite(amount)));
