/*
 * Draws the low cards for a search of all services. Lots and picks each turn their own data into
 * the same few texts and one image for SmallCard, so that both kinds look alike and stay equally
 * high.
 */
import { Link } from "react-router";
import type { AuctionListing } from "../../auction/auction-listing";
import { useLang } from "../../base/lang";
import { auctionPaths, proxyPaths } from "../../base/paths";
import { formatTaka, formatTakaRounded } from "../../lib/money";
import type { DailyItem } from "../../picks/daily-item";
import { usePickBuyInfo } from "../../picks/use-pick-buy-info";
import { dailyItemImageSrc } from "../../platform/daily-item-image";
import { PRICE_ON_REQUEST } from "../../pricing/price-words";

type SmallCardProps = {
  to: string;
  title: string;
  /**
   * Undefined leaves the grey square empty, so the text stays in line with that of the other
   * cards.
   */
  image: string | undefined;
  price: string;
  /** Explains the price. */
  note: string;
};

/** A low card, so that the shop's own products below are on the first screen, too. */
const SmallCard = ({ to, title, image, price, note }: SmallCardProps) => (
  <Link
    to={to}
    className="flex h-full items-center gap-3 rounded-card border border-line bg-white p-2 hover:border-line-strong"
  >
    <span className="size-14 shrink-0 rounded-card bg-image-surface">
      {image && <img src={image} alt="" loading="lazy" className="size-full object-contain p-1" />}
    </span>
    <span className="min-w-0">
      <span className="block truncate font-medium text-sm">{title}</span>
      <b className="tabular-nums">{price}</b> <span className="text-muted text-xs">{note}</span>
    </span>
  </Link>
);

/**
 * The bid is shown exactly as formatTaka writes it, while the price of a pick is rounded.
 */
export function SmallLotCard({ lot }: { lot: AuctionListing }) {
  const { t } = useLang();
  return (
    <SmallCard
      to={auctionPaths.lot(lot.id)}
      title={lot.title || t("Untitled lot", "নাম ছাড়া লট")}
      image={lot.images[0]}
      price={formatTaka(lot.currentBidBdt)}
      note={t("Current bid", "এখনকার বিড")}
    />
  );
}

/**
 * Price and note are chosen apart from each other: a sold pick that still has an offer shows its
 * price beside "Sold", and one without an offer shows the words for a price on request.
 */
export function SmallPickCard({ pick }: { pick: DailyItem }) {
  const { t, say } = useLang();
  const { offer, sold } = usePickBuyInfo(pick);
  // Without photos this is undefined, and the `&&` below keeps that from dailyItemImageSrc.
  const [image] = pick.images;
  return (
    <SmallCard
      to={proxyPaths.pick(pick.id)}
      title={pick.name}
      image={image && dailyItemImageSrc(image)}
      price={offer ? formatTakaRounded(offer.priceBdt) : say(PRICE_ON_REQUEST)}
      note={sold ? t("Sold", "বিক্রি হয়ে গেছে") : t("from Japan", "জাপান থেকে")}
    />
  );
}
