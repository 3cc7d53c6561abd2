/*
 * Builds the home page of one service: its hero, banner, own block and newest items, then a few
 * items of the other services and how the service works. ServiceHome settles which service is
 * meant and whether to show it here or point to its own host. ServiceHomeView then reads the live
 * lists of all services together, as each may fill a section. The list of the chosen service is
 * drawn even when empty; the others need at least one item.
 */
import type { ReactNode } from "react";
import { useParams } from "react-router";
import { AuctionLotTile } from "../../auction/AuctionLotTile";
import { useOpenAuctionListings } from "../../auction/live-lots";
import { ManagedBanner } from "../../banners/ManagedBanner";
import { serviceBannerPlacement } from "../../banners/placements";
import { isMainHost, serviceHomeUrl } from "../../base/app-links";
import { useLang } from "../../base/lang";
import { sitePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { SERVICE_KINDS, type ServiceKind } from "../../base/services";
import type { JsonLd } from "../../base/structured-data";
import { SERVICE_THEME } from "../../base/tokens";
import { PageFrame } from "../../frame/PageFrame";
import { useNow } from "../../lib/hooks";
import { SECOND_MS } from "../../lib/time";
import { useLivePicks } from "../../picks/live-picks";
import type { LiveList } from "../../platform/live";
import { MAIN_SITE_ORIGIN, SERVICE_HOSTS } from "../../platform/settings";
import { ShopProductCard } from "../../shop/cards/ShopProductCard";
import { useNewestListedV4ShopProducts } from "../../shop/live-products";
import { readScope } from "../../shop/search-address";
import { RedirectNotice } from "../../widgets/RedirectNotice";
import { PickCard } from "../home/cards/PickCard";
import { ServiceHero } from "./ServiceHero";
import { ServiceOwnBlock } from "./ServiceOwnBlock";
import { CardGrid, ServiceCardGrid, ServiceSectionHeading } from "./ServiceShelf";
import { ServicesBar } from "./ServicesBar";
import { SERVICE_HOME_CONTENT } from "./service-home-content";

/**
 * The most cards of one service. The sections of the other services cut theirs further, to 4.
 */
const LISTED = 15;
const LISTED_OF_OTHERS = 4;
/**
 * More than are shown: useServiceCards keeps the first 15 of them.
 */
const PICKS_READ = 40;
/**
 * How often the lot tiles get a new time. The clock runs in the view, so each tick renders the
 * whole view again.
 */
const CLOCK_MS = 30 * SECOND_MS;

/**
 * The home page of one service: "/" on its own host, where `site` is set, and "/svc/" elsewhere.
 */
export function ServiceHome({ site }: { site?: ServiceKind }) {
  const { kind = "" } = useParams();
  // The host's service wins, then the one in the path, then the shop. Without `site`, "auction" in
  // the path gives the auction, and a path without a known service gives the shop.
  const service = site ?? readScope(kind) ?? "shop";
  // On the main host the visitor is sent to the service's own address. The live lists are read in
  // ServiceHomeView, so this branch doesn't load them.
  if (!site && isMainHost()) {
    const { label } = SERVICE_HOME_CONTENT[service];
    return <RedirectNotice href={serviceHomeUrl(service)} name={label} />;
  }
  // The key makes React build a new view when the service changes. Without it, a text left in the
  // hero's search field would stay for the next service.
  return <ServiceHomeView key={service} service={service} />;
}

/** Returns the newest cards of each service. */
function useServiceCards(): Record<ServiceKind, LiveList<ReactNode>> {
  const now = useNow(CLOCK_MS);
  // Keeps the state of the list, such as whether it is loading, and replaces its rows by at most
  // 15 cards. The comma in `<T,>` is needed in a .tsx file, where `<T>` would be read as a tag.
  const cardsOf = <T,>(list: LiveList<T>, card: (item: T) => ReactNode): LiveList<ReactNode> => ({
    ...list,
    rows: list.rows.slice(0, LISTED).map(card),
  });
  // All three lists are read whichever service is shown: hooks can't depend on a condition, and
  // the sections of the other services need their rows.
  return {
    shop: cardsOf(useNewestListedV4ShopProducts(LISTED), (product) => (
      <ShopProductCard key={product.id} product={product} />
    )),
    proxy: cardsOf(useLivePicks(PICKS_READ), (pick) => <PickCard key={pick.id} pick={pick} />),
    auction: cardsOf(useOpenAuctionListings(), (lot) => (
      <AuctionLotTile key={lot.id} lot={lot} now={now} />
    )),
  };
}

function ServiceHomeView({ service }: { service: ServiceKind }) {
  const content = SERVICE_HOME_CONTENT[service];
  const { label, seoTitle, seoDesc, listTitle, listHref, listCta, listEmpty, steps } = content;
  const { t, say } = useLang();
  const shelves = useServiceCards();
  const { solid, onSolid } = SERVICE_THEME[service];
  // Leaves out services without rows, so no heading stands above an empty section. One that is
  // still loading without rows joins later, in its place in SERVICE_KINDS.
  const others = SERVICE_KINDS.filter((kind) => kind !== service && shelves[kind].rows.length > 0);
  return (
    <>
      <ServicesBar current={service} />
      <PageFrame activeService={service}>
        <SeoHead
          title={seoTitle}
          description={seoDesc}
          canonical={sitePaths.service(service)}
          jsonLd={siteJsonLd(service)}
        />
        <ServiceHero service={service} />
        <ManagedBanner placements={[serviceBannerPlacement(service)]} label={label} />
        <div className="mx-auto w-full max-w-content space-y-10 px-4 py-6 md:px-6 md:py-8">
          <ServiceOwnBlock service={service} />
          <section>
            <ServiceSectionHeading title={say(listTitle)} cta={say(listCta)} href={listHref} />
            <ServiceCardGrid cards={shelves[service]} empty={say(listEmpty)} />
          </section>
          {others.map((other) => (
            <section key={other}>
              <ServiceSectionHeading
                title={t(
                  `From ${SERVICE_HOME_CONTENT[other].label}`,
                  SERVICE_HOME_CONTENT[other].label,
                )}
                cta={t(`Open ${SERVICE_HOME_CONTENT[other].host}`, "খুলুন")}
                href={serviceHomeUrl(other)}
                isElsewhere
              />
              <CardGrid cards={shelves[other].rows.slice(0, LISTED_OF_OTHERS)} />
            </section>
          ))}
          <section>
            <h2 className="mb-4 text-lg md:text-xl">
              {t(`How ${label} works`, `${label} যেভাবে কাজ করে`)}
            </h2>
            <ol className="grid gap-3 md:grid-cols-3 md:gap-4">
              {steps.map(({ title, body }, at) => (
                <li
                  key={title.en}
                  className="flex gap-4 rounded-card border border-line p-4 md:p-5"
                >
                  <b
                    className="flex size-9 shrink-0 items-center justify-center rounded-full"
                    style={{ background: solid, color: onSolid }}
                  >
                    {at + 1}
                  </b>
                  <div>
                    <h3 className="text-base">{say(title)}</h3>
                    <p className="mt-1 text-muted text-sm">{say(body)}</p>
                  </div>
                </li>
              ))}
            </ol>
          </section>
        </div>
      </PageFrame>
    </>
  );
}

/** Lets search engines show a search field for this service. */
function siteJsonLd(service: ServiceKind): JsonLd {
  // Taken from the service and not from the current host, so the description is the same wherever
  // the page is opened.
  const origin = SERVICE_HOSTS[service];
  // The name in braces in `urlTemplate` has to match the one in `query-input`, as that is how a
  // search engine knows where to put the visitor's words. Change both together.
  return {
    "@context": "https://schema.org",
    "@type": "WebSite",
    name: `${SERVICE_HOME_CONTENT[service].label} by Zemora`,
    url: `${origin}/`,
    publisher: { "@type": "Organization", name: "Zemora", url: MAIN_SITE_ORIGIN },
    potentialAction: {
      "@type": "SearchAction",
      target: {
        "@type": "EntryPoint",
        urlTemplate: `${origin}${sitePaths.search}?q={search_term_string}`,
      },
      "query-input": "required name=search_term_string",
    },
  };
}
