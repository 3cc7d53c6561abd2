/** Bengali keyboards write "০১৭" for "017". */
export const latinDigits = (text: string): string =>
  text.replace(/[০-৯]/g, (digit) => String(digit.charCodeAt(0) - 0x09e6));

/**
 * Removes all characters that can't be part of a price or a weight. It leaves commas to
 * `parseTypedNumber`: "0,5" and "1,200" mean different things by them.
 */
export const numberText = (text: string): string =>
  latinDigits(text.normalize("NFKC")).replace(/[^\d.,]/g, "");

/** "১,২০০" for "1,200". */
export const toBengaliDigits = (text: string | number): string =>
  String(text).replace(/\d/g, (digit) => String.fromCharCode(0x09e6 + Number(digit)));

export const sumOf = <Row>(rows: readonly Row[], amountOf: (row: Row) => number): number =>
  rows.reduce((sum, row) => sum + amountOf(row), 0);

let withDecimals: Intl.NumberFormat | undefined;

/** "1,200" */
export function formatNumber(number: number): string {
  // The first format that a browser creates holds up a slow phone for a moment.
  if (Number.isSafeInteger(number)) return String(number).replace(/\B(?=(\d{3})+$)/g, ",");
  withDecimals ??= new Intl.NumberFormat("en-US");
  return withDecimals.format(number);
}

/**
 * Parses a whole number in English or Bengali digits, ignoring spaces around it; null for any
 * other text.
 */
export function parseWholeNumber(text: string): number | null {
  const digits = latinDigits(text).trim();
  const value = Number(digits);
  return /^\d+$/.test(digits) && Number.isSafeInteger(value) ? value : null;
}

/** As `parseWholeNumber`, but accepts decimals. */
export function parseDecimal(text: string): number | null {
  const digits = latinDigits(text).trim();
  return /^\d+(\.\d+)?$/.test(digits) ? Number(digits) : null;
}
