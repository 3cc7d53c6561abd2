import { OPERATOR_DETAILS } from "../../platform/operator";

const { japanAddress, japanPostalCode } = OPERATOR_DETAILS;

/** "Zemora (ゼモラ)"; whichever of the two there is stands alone without brackets. */
export const withReading = (name: string, reading: string, open = " (", close = ")"): string =>
  name && reading ? name + open + reading + close : name || reading;

const COUNTRIES = { ja: "", en: ", Japan", bn: ", জাপান" };

/** The operator's address in Japan after its postal code, on one line unless `lineEnd` breaks it. */
export function operatorAddress(lang: keyof typeof japanAddress, lineEnd?: "\n"): string {
  const address = japanAddress[lang].join(lineEnd ?? ", ");
  const parts = [japanPostalCode && `〒${japanPostalCode}`, address && address + COUNTRIES[lang]];
  return parts.filter(Boolean).join(lineEnd ?? " ");
}
