/*
 * Lists the items of a chat order draft, one row each with photo, name, facts and price.
 * DraftItems maps the items in the order given, and DraftItem fills the gaps: a shortened link
 * stands in for a missing title, and pills stand in for a missing price or mark a sold-out item.
 */
import { LotThumb } from "../../../japan-bids/LotThumb";
import { formatYen } from "../../../lib/money";
import type { ChatOrderDraftItem } from "../../../order/chat-order-draft";
import { pricingCategoryLabel } from "../../../pricing/categories";
import { Pill } from "../../../staff/kit/Pill";
import { AMBER, RED } from "../../../staff/kit/pill-colors";
import { ExternalLink } from "../../../widgets/ExternalLink";

export const DraftItems = ({ items }: { items: readonly ChatOrderDraftItem[] }) => (
  <ul className="divide-y divide-line rounded-[9px] bg-alt px-3">
    {items.map((item, at) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the same item can be listed twice.
      <DraftItem key={at} item={item} />
    ))}
  </ul>
);

const shortLink = (url: string): string => url.replace(/^https?:\/\/(www\.)?/, "");

function DraftItem({ item }: { item: ChatOrderDraftItem }) {
  const { title, url, imageUrl, marketplace, category, priceJpy, available } = item;
  // The category is named only for an item with a title. Without a title or marketplace this is an
  // empty string, and the dot before "shop page" is left out too.
  const facts = [marketplace, title && pricingCategoryLabel(category)].filter(Boolean).join(" · ");
  // The price test is for null alone, so a price of 0 is printed as a price. Price and "Sold out"
  // are independent, and a row can show both.
  return (
    <li className="flex items-center gap-3 py-2">
      <LotThumb photo={imageUrl} size={44} />
      <div className="wrap-anywhere min-w-0 grow">
        <p className="line-clamp-2 font-semibold text-console-heading">{title || shortLink(url)}</p>
        <p className="text-console-muted text-xs">
          {facts}
          {url && (
            <>
              {facts && " · "}
              <ExternalLink
                href={url}
                className="relative underline underline-offset-2 after:absolute after:-inset-2"
              >
                shop page
              </ExternalLink>
            </>
          )}
        </p>
      </div>
      <div className="grid shrink-0 justify-items-end gap-1 tabular-nums">
        {priceJpy === null ? <Pill label="no price" {...AMBER} /> : <b>{formatYen(priceJpy)}</b>}
        {!available && <Pill label="Sold out" {...RED} />}
      </div>
    </li>
  );
}
