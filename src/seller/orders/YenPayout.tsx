/*
 * Tells a seller in Japan about the payout as one sentence with a link in its middle. The state of
 * the payout picks a pair of texts, and the link to the bank page goes between them. Two notes may
 * follow, on a missing account and on delivery costs that are still open.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { sellerPaths } from "../../base/paths";
import type { Order } from "../../order/order";
import { useSellerBankJp } from "../live-japan-bank";
import { earningText } from "./parcel";

/** The texts before and after the name of the account. */
const NEWS = {
  "": (sum: string) => ({
    en: [`${sum} is paid to your `, " once Zemora Japan has checked the item."],
    bn: [`Zemora-র জাপান অফিস পণ্যটি দেখে নেওয়ার পর ${sum} যাবে আপনার `, "।"],
  }),
  checked: (sum: string) => ({
    en: [`Zemora Japan has checked the item, and now pays ${sum} to your `, "."],
    bn: [`Zemora-র জাপান অফিস পণ্যটি দেখে নিয়েছে, এখন ${sum} পাঠাচ্ছে আপনার `, "।"],
  }),
  paid: (sum: string) => ({
    en: [`${sum} was sent to your `, "."],
    bn: [`${sum} পাঠানো হয়েছে আপনার `, "।"],
  }),
};

/** When and to which account a seller in Japan is paid. */
export function YenPayout({ order }: { order: Order }) {
  // Without a stored state the payout counts as not yet begun, which picks the first text of NEWS.
  const { payout = "", deliveryOffer = "winner" } = order.japanSale ?? {};
  const { bn, t } = useLang();
  const [before, after] = NEWS[payout](earningText(order))[bn ? "bn" : "en"];
  const bank = useSellerBankJp(order.sellerId);
  // While the account is loading or couldn't be loaded, nothing is known about it, so the seller
  // isn't told that it is missing. After the payout the request would be pointless.
  const isBankMissing = payout !== "paid" && !bank.loading && !bank.failed && !bank.value;
  // With "winner", also the default, the note about the seller's part is left out.
  const isDeliveryOpen = order.japanDeliveryPending && deliveryOffer !== "winner";
  return (
    <>
      {before}
      <Link to={sellerPaths.japanBank} className="underline">
        {t("bank account in Japan", "জাপানের ব্যাংক অ্যাকাউন্টে")}
      </Link>
      {after}
      {isBankMissing && (
        <b>
          {t(
            " You haven’t added one yet: do it now, so that Zemora can pay you.",
            " অ্যাকাউন্টটি এখনো দেননি। এখনই দিন, যাতে Zemora টাকা পাঠাতে পারে।",
          )}
        </b>
      )}
      {isDeliveryOpen &&
        t(
          " Your part of the delivery to Bangladesh is taken off once Zemora knows what it costs.",
          " বাংলাদেশে ডেলিভারির খরচ জানা গেলে আপনার অংশ এখান থেকে কাটা হবে।",
        )}
    </>
  );
}
