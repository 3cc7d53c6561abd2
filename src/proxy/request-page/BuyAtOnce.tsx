/*
 * Lets a customer order an item from the list without waiting for a quote, and shows nothing when
 * the item doesn't qualify. The order goes through the shared buy buttons, which also learn from
 * the shop's link or the stated condition whether the item is second-hand.
 */
import { useLang } from "../../base/lang";
import { isUsedMarketplaceUrl, isYahooAuctionUrl } from "../../picks/item-marketplace";
import { JapanBuyButtons } from "../../picks/JapanBuyButtons";
import type { InstantQuoteLine } from "../instant-quote";
import type { RequestDraftItem } from "../request-draft";

/** True for second-hand items, of which there is only one. */
export const isOneOff = ({ url, condition }: RequestDraftItem): boolean =>
  isUsedMarketplaceUrl(url) || /used|中古|傷|汚れ/i.test(condition);

type BuyAtOnceProps = { item: RequestDraftItem; quote: InstantQuoteLine | null };

/** Offers to order an item directly, because its price is complete. */
export function BuyAtOnce({ item, quote }: BuyAtOnceProps) {
  const { t } = useLang();
  const { state, url, title, imageUrl, marketplace, category, priceJpy, quantity } = item;
  // Trimmed, so a note of only spaces counts as none and keeps an item with sizes or colours
  // blocked.
  const note = item.notes.trim();
  // "ready" means the page was read, so an item typed by hand is not offered even with a price. A
  // missing quote fails here too.
  const isForSale =
    state === "ready" && quote?.deliveryMode === "instant" && /^https:\/\//i.test(url);
  if (!isForSale || !priceJpy || isYahooAuctionUrl(url)) return null;
  return (
    <div className="rounded-card border border-line p-3 sm:p-4">
      <p className="mb-2 font-semibold text-sm">
        {t("No need to wait for a quote — buy it now", "কোটেশনের অপেক্ষা ছাড়াই এখনই কিনুন")}
      </p>
      <JapanBuyButtons
        item={{
          url,
          title: title || url,
          image: imageUrl,
          marketplace,
          category,
          priceJpy,
          used: isOneOff(item),
          instant: true,
          quantity,
          ...(note && { note }),
        }}
        blocked={
          item.hasChoices && !note
            ? {
                en: "Write the size or colour you want in the note first.",
                bn: "আগে নোটে লিখুন কোন সাইজ বা রং চান।",
              }
            : ""
        }
      />
    </div>
  );
}
