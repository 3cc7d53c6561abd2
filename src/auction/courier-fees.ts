import { useLang } from "../base/lang";
import { formatTaka } from "../lib/money";
import type { Bilingual } from "../lib/sentence";
import { eitherOf } from "../lib/words";
import { useAuctionListing } from "./live-lots";

/**
 * The fee that the winner pays the courier on delivery, such as "Pathao ৳120 or RedX ৳130". It isn't
 * part of the order's price. Null if there is none.
 */
export function useWinnersCourierFee(lotId: string | null): Bilingual | null {
  const { named } = useLang();
  const shipping = useAuctionListing(lotId).value?.shipping;
  if (shipping?.payer !== "buyer" || shipping.couriers.length === 0) return null;
  const fees = shipping.couriers.map(({ name, feeBdt }) => `${named(name)} ${formatTaka(feeBdt)}`);
  return { en: eitherOf(fees), bn: eitherOf(fees, "বা") };
}
