/*
 * Shows one tile per service near the top of the home page, each linking to that service's row
 * further down. The texts sit in a local list, while colours, icons and names come from shared
 * tables by service key. Apart from the language, nothing here changes at run time: the words
 * about live lots are fixed text and not a count.
 */
import { ArrowRight } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { sitePaths } from "../../base/paths";
import type { ServiceKind } from "../../base/services";
import { SERVICE_BADGES, SERVICE_THEME } from "../../base/tokens";
import type { Sentence } from "../../lib/sentence";
import { SERVICE_ICONS } from "../../widgets/ServiceBand";

/**
 * Tiles appear in this order. The tag stands beside the service's name and the note goes on the
 * line below. From the md width the grid has three columns, so a fourth entry would start a second
 * row.
 */
const TILES: { service: ServiceKind; tag: Sentence; note: Sentence }[] = [
  {
    service: "shop",
    tag: { en: "In Dhaka", bn: "ঢাকায়" },
    note: { en: "Ready stock · 2–3 days anywhere in BD", bn: "রেডি স্টক · সারা দেশে ২–৩ দিনে" },
  },
  {
    service: "proxy",
    tag: { en: "Japan Sourcing", bn: "জাপান থেকে কেনা" },
    note: { en: "Mercari, Rakuten, Yahoo! & more", bn: "Mercari, Rakuten, Yahoo! সহ আরও" },
  },
  {
    service: "auction",
    tag: { en: "Live Lots", bn: "লাইভ লট" },
    note: {
      en: "Live bids · Yahoo! Auctions & Mercari too",
      bn: "লাইভ বিড · Yahoo! Auctions ও Mercari-ও",
    },
  },
];

/** A short overview of the three services, with links to their rows on the page. */
export function ServiceStrip() {
  const { say } = useLang();
  return (
    <ul className="mx-auto grid w-full max-w-content grid-cols-1 gap-2 px-4 py-4 md:grid-cols-3 md:gap-4 md:px-6 md:py-5">
      {TILES.map(({ service, tag, note }) => {
        // The solid colour fills the icon's square with onSolid drawn on it, while ink colours the
        // tag on the tile's white background.
        const { solid, onSolid, ink } = SERVICE_THEME[service];
        const Icon = SERVICE_ICONS[service];
        // The link target is built from the service key, so "shop" leads to "zem-shop-section".
        // Those ids must stay in step with the rows of the page, or the tile leads nowhere. The
        // pulsing dot belongs to the auction tile alone and is hidden from screen readers, since
        // the tag beside it says the same.
        return (
          <li key={service}>
            <Link
              to={sitePaths.homeSection(`zem-${service}-section`)}
              className="group flex h-full items-center gap-3 rounded-card border border-line bg-white p-3 transition-colors hover:border-ink"
            >
              <span
                className="flex size-11 shrink-0 items-center justify-center rounded-card"
                style={{ background: solid, color: onSolid }}
              >
                <Icon size={22} aria-hidden="true" />
              </span>
              <span className="min-w-0 grow">
                <span className="flex flex-wrap items-center gap-x-2">
                  <b className="font-display">{SERVICE_BADGES[service].label}</b>
                  <span
                    className="flex items-center gap-1.5 font-semibold text-xs uppercase"
                    style={{ color: ink }}
                  >
                    {service === "auction" && (
                      <span
                        aria-hidden="true"
                        className="zm-pulse size-2 rounded-full bg-auction"
                      />
                    )}
                    {say(tag)}
                  </span>
                </span>
                <span className="block text-muted text-xs sm:text-sm">{say(note)}</span>
              </span>
              <ArrowRight
                size={18}
                aria-hidden="true"
                className="shrink-0 text-muted transition-transform group-hover:translate-x-0.5"
              />
            </Link>
          </li>
        );
      })}
    </ul>
  );
}
