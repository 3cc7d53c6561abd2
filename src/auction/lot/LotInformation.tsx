/*
 * Turns a lot into a table of labelled facts, with the row builder choosing the rows and this
 * component only putting labels and values into the reader's language.
 */
import { useLang } from "../../base/lang";
import { useMasterPricing } from "../../pricing/stored-pricing";
import { FactTable } from "../../widgets/FactTable";
import type { AuctionListing } from "../auction-listing";
import { useAuctionReservePrice } from "../live-lots";
import { lotInformationRows } from "./lot-information";

type LotInformationProps = { lot: AuctionListing; isSeller: boolean };

export function LotInformation({ lot, isSeller }: LotInformationProps) {
  const lang = useLang();
  const { t, say } = lang;
  const { pricing } = useMasterPricing();
  // The flag is true only when the seller looks at a lot that has a reserve, so other readers do
  // not ask for the amount.
  const { value: reserveBdt } = useAuctionReservePrice(lot.id, isSeller && lot.hasReserve);
  return (
    <section>
      <h2 className="mb-2 text-base">{t("Item information", "পণ্যের তথ্য")}</h2>
      <FactTable
        rows={lotInformationRows(lot, pricing, reserveBdt, lang).map(([label, value]) => [
          say(label),
          say(value),
        ])}
      />
    </section>
  );
}
