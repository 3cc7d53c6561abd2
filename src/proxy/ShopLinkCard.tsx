/*
 * Shows a customer where their requested item can be bought, with three outcomes. With a live
 * listing, the card gives its all-inclusive Taka price and three ways to keep or open the link:
 * the item page, a WhatsApp message and the clipboard. Without one, a request in review gets a
 * waiting note, and a request in another status renders nothing. The listing is worked out from
 * the request on each render, so the card itself holds no state but the copied flag.
 */
import { Copy, LoaderCircle, MessageCircle } from "lucide-react";
import { useLang } from "../base/lang";
import { formatTaka, formatTakaRounded } from "../lib/money";
import { whatsappShareLink } from "../lib/phone";
import { useCopied } from "../lib/use-copied";
import { buttonClass } from "../widgets/button-class";
import { ExternalLink } from "../widgets/ExternalLink";
import { Notice } from "../widgets/Notice";
import type { ProxyRequest } from "./request";
import { liveListing, shortTitle } from "./shop-listing";

/** Long enough that "Copied" stays while the card is visible. */
const COPIED_MS = 2 ** 31 - 1;

/** The link to a requested item in Zemora's own shop, or a note until it is listed. */
export function ShopLinkCard({ request }: { request: ProxyRequest }) {
  const { t } = useLang();
  // 2 ** 31 - 1 ms is about 24.8 days, the longest delay a browser timer can hold; one more would
  // overflow.
  const { copied, copy } = useCopied(COPIED_MS);
  const listing = liveListing(request);
  // For a status other than "pending_review" the expression below is false, which React renders as
  // nothing.
  if (!listing) {
    return (
      request.status === "pending_review" && (
        <Notice tone="info" role="status">
          <span className="flex gap-3">
            <LoaderCircle
              size={20}
              aria-hidden="true"
              className="shrink-0 animate-spin text-info"
            />
            {t(
              "Zemora is checking the price now. The link to your item with the full Bangladesh price comes here, by email and on WhatsApp.",
              "Zemora এখন দাম দেখছে। বাংলাদেশে সব খরচসহ দাম আর পণ্যের লিংক এখানে, ইমেইলে আর WhatsApp-এ পাবেন।",
            )}
          </span>
        </Notice>
      )
    );
  }

  const { url, priceBdt } = listing;
  // The message is English in both languages and gives the rounded price, while the card shows the
  // price through formatTaka. The line break puts the link on a line of its own.
  const message = `${shortTitle(request.productTitle)} — ${formatTakaRounded(priceBdt)} all included, delivered in Bangladesh (Zemora)\n${url}`;
  return (
    <section className="rounded-card border border-proxy-line bg-proxy-tint p-4 md:p-6">
      <h2 className="text-lg">
        {t("Your item is in the Zemora shop", "আপনার পণ্যটি এখন Zemora-র শপে")}
      </h2>
      <p className="mt-1">
        <b className="font-display text-lg tabular-nums">{formatTaka(priceBdt)}</b>{" "}
        {t(
          "all included — item, delivery from Japan to your home and the Zemora fee.",
          "সব মিলিয়ে: পণ্য, জাপান থেকে আপনার বাসায় ডেলিভারি আর Zemora ফি।",
        )}
      </p>
      <div className="mt-3 flex flex-wrap gap-2">
        <a href={url} className={buttonClass("proxy")}>
          {t("Open item page", "পণ্যের পেজ দেখুন")}
        </a>
        <ExternalLink href={whatsappShareLink(message)} className={buttonClass("plain")}>
          <MessageCircle size={18} aria-hidden="true" />
          {t("Save to my WhatsApp", "WhatsApp-এ রেখে দিন")}
        </ExternalLink>
        <button type="button" onClick={() => copy(url)} className={buttonClass("plain")}>
          <Copy size={18} aria-hidden="true" />
          {copied ? t("Copied", "কপি হয়েছে") : t("Copy link", "লিংক কপি করুন")}
        </button>
      </div>
    </section>
  );
}
