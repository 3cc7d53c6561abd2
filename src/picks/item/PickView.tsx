/*
 * Lays out the page of one item and decides which parts appear. Buying information, reviews, the
 * current time and the availability are read once at the top and handed down, so the sections work
 * from the same values. Two questions steer the layout: whether the link is an auction, which
 * swaps the price box and buying controls for the auction panel, and whether the item is gone,
 * which adds a notice and removes the ways to buy or promote it. Prices wait for the exchange
 * rate.
 */
import { ProductShareButton } from "../../affiliate/share/ProductShareButton";
import { SiteStripe } from "../../affiliate/share/SiteStripe";
import { useLang } from "../../base/lang";
import { proxyPaths, sitePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { useNow } from "../../lib/hooks";
import { formatTakaRounded } from "../../lib/money";
import { whatsappLink } from "../../lib/phone";
import { SUPPORT_WHATSAPP_BD } from "../../order/support-numbers";
import { dailyItemImageSrc } from "../../platform/daily-item-image";
import { useEffectiveYenRate } from "../../pricing/stored-pricing";
import { Crumbs } from "../../widgets/ServiceBand";
import type { DailyItem } from "../daily-item";
import { isYahooAuctionUrl } from "../item-marketplace";
import { JAPAN_DELIVERY_DAYS } from "../japan-delivery";
import { useItemReviews } from "../live-item-reviews";
import type { PickBuyInfo } from "../pick-buy";
import { usePickBuyInfo } from "../use-pick-buy-info";
import { ItemQuestionsSection } from "./ItemQuestionsSection";
import { ItemReviewsSection } from "./ItemReviewsSection";
import { LiveAuctionPanel } from "./LiveAuctionPanel";
import { PickBuying } from "./PickBuying";
import { PickDeliveryCard } from "./PickDeliveryCard";
import { PickDetails, PickSpecifications } from "./PickDetails";
import { PickGallery } from "./PickGallery";
import { PickPriceBox } from "./PickPriceBox";
import { RatingRow } from "./RatingRow";
import { categoryLabel, conditionLabel } from "./texts";
import { UnavailableNotice } from "./UnavailableNotice";
import { isEndedAuction, unavailabilityOf } from "./unavailability";

export function PickView({ item }: { item: DailyItem }) {
  // The head, the price box and the buying controls share this one result, so the price in the
  // page description and the price on the page come from the same offer.
  const info = usePickBuyInfo(item);
  // Until the rate is ready the price area is invisible but still takes up its space, so the page
  // doesn't jump when it appears. SiteStripe sits outside that area and gets null as its base
  // price instead; a missing offer or an amount of zero becomes null as well.
  const { ready: hasRate } = useEffectiveYenRate();
  // One list feeds both the rating row near the title and the review section below, so the two
  // can't disagree about the count.
  const reviews = useItemReviews(item.id);
  // The same moment is used for unavailabilityOf and isEndedAuction, so both judge an auction's
  // end by one clock reading.
  const now = useNow();
  // Null while the item can be had. Otherwise the gallery and the notice receive the reason, and
  // SiteStripe and PickBuying disappear. The price box or auction panel stays. The delivery card
  // also counts an ended auction as gone, even when this is null.
  const gone = unavailabilityOf(item, now);
  const { offer } = info;
  const { t, named } = useLang();
  // Decided by the item's link alone. An auction gets the offer's price as an estimate only if the
  // offer is instant, because any other price still lacks delivery.
  const isAuction = isYahooAuctionUrl(item.link);
  // Used for the last breadcrumb and the second badge. The badges use their text as React key, so
  // the three texts must differ from one another in both languages.
  const category = categoryLabel(item);
  // The message carries the address of the page as it is during this render, so support can see
  // which item is meant. Reading location here means the component has to render in a browser.
  const askLink = whatsappLink(
    SUPPORT_WHATSAPP_BD,
    `Hi Zemora, I have a question about: ${item.name} (${location.href})`,
  );
  return (
    <>
      <PickHead item={item} info={info} />
      <div className="mx-auto w-full max-w-content px-4 pb-12 md:px-6">
        <Crumbs
          crumbs={[
            { label: t("Home", "হোম"), to: sitePaths.home },
            { label: "Rudar'u Rovad", to: proxyPaths.picks },
            { label: named(category) },
          ]}
        />
        <div className="grid gap-6 md:grid-cols-2 lg:grid-cols-[minmax(0,1fr)_minmax(0,1fr)_300px]">
          <div className="min-w-0 md:sticky md:top-44 md:self-start">
            <PickGallery photos={item.images.map(dailyItemImageSrc)} name={item.name} gone={gone} />
          </div>
          <div className="grid min-w-0 content-start gap-4">
            <div className="grid gap-2">
              <ul className="flex flex-wrap gap-1.5 font-semibold text-xs">
                {[
                  isAuction ? t("Japan auction", "জাপানের নিলাম") : t("From Japan", "জাপান থেকে"),
                  named(category),
                  named(conditionLabel(item)),
                ].map((badge, at) => (
                  <li
                    key={badge}
                    className={`rounded-full px-2.5 py-1 ${at === 0 ? "bg-proxy text-proxy-on" : "bg-alt"}`}
                  >
                    {badge}
                  </li>
                ))}
              </ul>
              <div className="flex items-start justify-between gap-3">
                <h1 className="min-w-0 text-pretty text-lg lg:text-xl">{item.name}</h1>
                <ProductShareButton
                  productKey={`pick:${item.id}`}
                  title={item.name}
                  className="-mt-1.5 shrink-0 hover:underline"
                />
              </div>
              {!gone && (
                <SiteStripe
                  productKey={`pick:${item.id}`}
                  title={item.name}
                  baseBdt={(hasRate && offer?.line.itemBdt) || null}
                  imageUrl={dailyItemImageSrc(item.images[0]) || null}
                />
              )}
              <RatingRow reviews={reviews} />
            </div>
            {gone && <UnavailableNotice gone={gone} />}
            {/* Hidden until the exchange rate is known, so that nobody sees a price that changes immediately. */}
            <div className={hasRate ? "contents" : "invisible contents"}>
              {isAuction ? (
                <LiveAuctionPanel
                  item={item}
                  estimateBdt={offer?.instant ? offer.priceBdt : null}
                />
              ) : (
                <>
                  <PickPriceBox item={item} offer={offer} />
                  {!gone && <PickBuying item={item} info={info} askLink={askLink} />}
                </>
              )}
            </div>
          </div>
          <div className="md:col-span-2 lg:sticky lg:top-44 lg:col-span-1 lg:self-start">
            <PickDeliveryCard
              isAuction={isAuction}
              isGone={gone !== null || isEndedAuction(item, now)}
              askLink={askLink}
            />
          </div>
        </div>
        <div className="mt-10 grid gap-10 lg:grid-cols-[minmax(0,2fr)_minmax(0,1fr)]">
          <div className="grid min-w-0 content-start gap-10">
            <PickDetails item={item} />
            <ItemReviewsSection itemId={item.id} reviews={reviews} />
            <ItemQuestionsSection itemId={item.id} />
          </div>
          <PickSpecifications item={item} isAuction={isAuction} />
        </div>
      </div>
    </>
  );
}

/**
 * Writes the title, description and sharing image for search engines and link previews. The text
 * is English whatever language the visitor has chosen. Search engines are asked not to index the
 * page once info reports the item as sold.
 */
function PickHead({ item, info: { offer, sold } }: { item: DailyItem; info: PickBuyInfo }) {
  const { id, name, images } = item;
  // An amount is named only for an instant offer, as only that price includes delivery. With no
  // offer, or one that waits for a delivery cost, the description reads "… from Japan — order
  // through Zemora."
  const price = offer?.instant
    ? `${formatTakaRounded(offer.priceBdt)} delivered to Bangladesh`
    : "order through Zemora";
  // An empty image address becomes undefined, so SeoHead gets either a usable value or none.
  return (
    <SeoHead
      title={`${name} — From Japan`}
      description={`${name} from Japan — ${price}. Checked with the seller before you pay. Delivered in ${JAPAN_DELIVERY_DAYS.en}.`}
      canonical={proxyPaths.pick(id)}
      ogImage={dailyItemImageSrc(images[0]) || undefined}
      noindex={sold}
    />
  );
}
