/*
 * Tells an affiliate what a sale of the product brings, and opens the panel with their links. The
 * tag feeds the short link, the full link and the links by place, so its state is held here and
 * outlives a closed panel. A short link is only requested while the panel is open and the tag
 * isn't invalid. Until it exists, the full link stands in for it, also for the Share button of the
 * closed bar.
 */
import { Link2 } from "lucide-react";
import { useId, useState } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { accountPaths } from "../../base/paths";
import { formatTakaRounded } from "../../lib/money";
import type { Sentence } from "../../lib/sentence";
import { hasShareSheet, openShareSheet } from "../../lib/share";
import { useCopied } from "../../lib/use-copied";
import { MAIN_SITE_ORIGIN } from "../../platform/settings";
import { buildAffiliateUrl } from "../links";
import type { OwnCommission } from "../membership";
import { productKeyToPath } from "../product-key";
import { isSharePlace, type SharePlace } from "../TagField";
import { LinkPanel } from "./LinkPanel";
import type { SharedProduct } from "./shared-product";
import { useLinkTag } from "./use-link-tag";
import { useShortLink } from "./use-short-link";

/** Waits until the tag is typed: each short link stays in the affiliate's list. */
const QUIET_MS = 1_500;

type SiteStripeBarProps = SharedProduct & { commission: OwnCommission };

/**
 * The remaining props form the product again, without the commission, to be handed to the panel as
 * one object.
 */
export function SiteStripeBar({ commission, ...product }: SiteStripeBarProps) {
  const { productKey, title } = product;
  const [isOpen, setIsOpen] = useState(false);
  // The element with this id is rendered even while the panel is closed, so aria-controls has a
  // target in both states.
  const panelId = useId();
  const { t, say } = useLang();
  const tag = useLinkTag();
  const address = MAIN_SITE_ORIGIN + productKeyToPath(productKey);
  // Closing the panel stops a waiting request but keeps the links already made. An invalid text
  // has an empty tag, so without the check for it an untagged link would be requested.
  const short = useShortLink({
    address,
    title,
    tag: tag.tag,
    isWanted: isOpen && !tag.isWrong,
    quietMs: QUIET_MS,
  });
  // Without a valid tag the full link is marked "sitestripe", while the short link keeps its empty
  // tag.
  const fullLink = buildAffiliateUrl(address, commission.code, { tag: tag.tag || "sitestripe" });
  // With the tag "my-page", both social buttons use this link too. With "facebook", the WhatsApp
  // button gets a full link tagged "whatsapp" instead.
  const link = short.link || fullLink;
  // The tag is remembered from the last post, which may have been in another place.
  const sharedAt = (place: SharePlace) =>
    tag.tag === place || (tag.tag && !isSharePlace(tag.tag))
      ? link
      : buildAffiliateUrl(address, commission.code, { tag: place });
  const { copied, copy } = useCopied(1_800);

  // Serves the bar's own button and the one in the panel. Without a share sheet the link is
  // copied, and the bar's button confirms it.
  const share = () => {
    if (hasShareSheet()) openShareSheet({ title, text: title, url: link });
    else copy(link);
  };

  const button =
    "never-covered inline-flex min-h-11 items-center justify-center gap-1.5 rounded-card px-2.5 font-semibold text-sm";
  return (
    <section
      aria-label="Zem Affiliate SiteStripe"
      className="overflow-hidden rounded-card border border-ink bg-ink text-white"
    >
      <div className="px-3 pt-3 pb-2">
        <p className="font-bold text-xs tracking-wider">ZEM AFFILIATE</p>
        <p className="mt-0.5 text-sm tabular-nums">
          {say(earningsLine(commission.pct, product.baseBdt))}
        </p>
        <div className="mt-2 flex flex-wrap gap-1">
          <button
            type="button"
            aria-expanded={isOpen}
            aria-controls={panelId}
            onClick={() => setIsOpen(!isOpen)}
            className={`${button} bg-white text-ink hover:bg-alt`}
          >
            <Link2 size={16} aria-hidden="true" />
            {t("Get link", "লিংক নিন")}
          </button>
          <button type="button" onClick={share} className={`${button} hover:bg-white/15`}>
            {copied ? t("Copied", "কপি হয়েছে") : t("Share", "শেয়ার করুন")}
          </button>
          <Link to={accountPaths.affiliate} className={`${button} hover:bg-white/15`}>
            {t("Earnings", "আয়")}
          </Link>
        </div>
      </div>
      <div id={panelId}>
        {isOpen && (
          <LinkPanel
            product={product}
            windowDays={commission.windowDays}
            links={{ short, full: fullLink, shared: link, sharedAt }}
            tag={tag}
            onShare={share}
          />
        )}
      </div>
    </section>
  );
}

function earningsLine(pct: number, baseBdt: number | null): Sentence {
  if (pct <= 0) return { en: "No commission on this item", bn: "এই পণ্যে কমিশন নেই" };
  // A price of 800 at 2.5% gives 20 per sale. A price of null or 0 leaves the amount out, and only
  // the percentage is shown.
  const perSale = baseBdt && formatTakaRounded((baseBdt * pct) / 100);
  return {
    en: `You earn ${pct}%${perSale ? ` ≈ ${perSale} per sale` : ""}`,
    bn: perSale ? `প্রতি বিক্রিতে পাবেন ${perSale} (${pct}%)` : `প্রতি বিক্রিতে পাবেন ${pct}%`,
  };
}
