import { OPERATOR_DETAILS } from "../../platform/operator";

const { japanAddress, japanPostalCode } = OPERATOR_DETAILS;

/** "Zemora (ゼモラ)", without brackets when only one of the two is set. */
export const withReading = (name: string, reading: string, open = " (", close = ")"): string =>
  name && reading ? name + open + reading + close : name || reading;

const COUNTRIES = { ja: "", en: ", Japan", bn: ", জাপান" };

/**
 * Returns the operator's address in Japan without its postal code, on one line unless `lineEnd`
 * is given.
 */
export function operatorAddress(lang: keyof typeof japanAddress, lineEnd?: "\n"): string {
  const address = japanAddress[lang].join(lineEnd ?? ", ");
  const parts = [japanPostalCode && `〒${japanPostalCode}`, address && address + COUNTRIES[lang]];
  return parts.filter(Boolean).join(lineEnd ?? " ");
}
