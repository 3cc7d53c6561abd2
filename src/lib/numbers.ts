/** Bengali keyboards write "০১৭" for "017". */
export const latinDigits = (text: string): string =>
  text.replace(/[০-৯]/g, (digit) => String(digit.charCodeAt(0) - 0x09e6));

/** What of a typed text can belong to a price or a weight. */
export const digitsAndPoints = (text: string): string => latinDigits(text).replace(/[^\d.]/g, "");

/** "১,২০০" for "1,200". */
export const toBengaliDigits = (text: string | number): string =>
  String(text).replace(/\d/g, (digit) => String.fromCharCode(0x09e6 + Number(digit)));

/** What the rows come to together. */
export const sumOf = <Row>(rows: readonly Row[], amountOf: (row: Row) => number): number =>
  rows.reduce((sum, row) => sum + amountOf(row), 0);

/** "1,200" */
export const formatNumber = new Intl.NumberFormat("en-US").format as (number: number) => string;

/**
 * The whole number written in plain digits, English or Bengali, spaces around it ignored; null for
 * any other text.
 */
export function parseWholeNumber(text: string): number | null {
  const digits = latinDigits(text).trim();
  const value = Number(digits);
  return /^\d+$/.test(digits) && Number.isSafeInteger(value) ? value : null;
}

/** As `parseWholeNumber`, also with a decimal part. */
export function parseDecimal(text: string): number | null {
  const digits = latinDigits(text).trim();
  return /^\d+(\.\d+)?$/.test(digits) ? Number(digits) : null;
}
