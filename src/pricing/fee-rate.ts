import { formatTakaRounded, roundHalfUp } from "../lib/money";
import type { Sentence } from "../lib/sentence";
import type { PricedProxyLine } from "./proxy-pricing";

/** "10%"; of a small price the service takes more than its percentage: "10%, at least ৳450". */
export function feeRate({
  itemBdt,
  feeBdt,
  feePct,
}: Pick<PricedProxyLine, "itemBdt" | "feeBdt" | "feePct">): Sentence {
  if (feeBdt <= roundHalfUp((itemBdt * feePct) / 100)) return `${feePct}%`;
  const least = formatTakaRounded(feeBdt);
  return { en: `${feePct}%, at least ${least}`, bn: `${feePct}%, কমপক্ষে ${least}` };
}
