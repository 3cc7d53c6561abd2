import { useLang } from "../../base/lang";
import { inEnglish } from "../../lib/sentence";
import { useMasterPricing } from "../../pricing/stored-pricing";
import type { AuctionListing } from "../auction-listing";
import { useAuctionReservePrice } from "../live-lots";
import { lotInformationRows } from "./lot-information";

type LotInformationProps = { lot: AuctionListing; isSeller: boolean };

export function LotInformation({ lot, isSeller }: LotInformationProps) {
  const lang = useLang();
  const { t, say } = lang;
  const { pricing } = useMasterPricing();
  const { value: reserveBdt } = useAuctionReservePrice(lot.id, isSeller && lot.hasReserve);
  return (
    <section>
      <h2 className="mb-2 text-base">{t("Item information", "পণ্যের তথ্য")}</h2>
      <table className="w-full text-left text-sm">
        <tbody>
          {lotInformationRows(lot, pricing, reserveBdt, lang).map(([label, value]) => (
            <tr key={inEnglish(label)} className="odd:bg-alt">
              <th className="w-2/5 px-3 py-2 align-top font-medium text-muted">{say(label)}</th>
              <td className="px-3 py-2 tabular-nums">{say(value)}</td>
            </tr>
          ))}
        </tbody>
      </table>
    </section>
  );
}
