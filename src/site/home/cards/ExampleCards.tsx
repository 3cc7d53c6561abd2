/*
 * Maps fixed sample items onto GoodsCard, with one component for each kind of sample row. The shop
 * and proxy examples lead to a prefilled request, while the auction example leads to the auction
 * home because it has no lot of its own. In each card the picture, the title and the button share
 * one target. The samples are imported as types only, so the items themselves must come in through
 * props.
 */
import { Link } from "react-router";
import type {
  HOME_SAMPLE_AUCTION_ITEMS,
  HOME_SAMPLE_PROXY_ITEMS,
  HOME_SAMPLE_SHOP_ITEMS,
} from "../../../banners/marketing-samples";
import { useLang } from "../../../base/lang";
import { auctionPaths, proxyRequestLink } from "../../../base/paths";
import { formatYenRounded } from "../../../lib/money";
import { JAPAN_DELIVERY_DAYS } from "../../../picks/japan-delivery";
import { useFormatDisplayPrice } from "../../../pricing/display-currency";
import { useEffectiveYenRate } from "../../../pricing/stored-pricing";
import { buttonClass } from "../../../widgets/button-class";
import { guidePriceBdt } from "../guide-price";
import { CardBadge } from "./CardBadge";
import { CardPrice } from "./CardPrice";
import { GoodsCard } from "./GoodsCard";

/**
 * Example cards that fill a row until there are enough live products. Each links to the page that
 * sells such products.
 */

type ExampleProps<Items extends readonly unknown[]> = { item: Items[number] };

/**
 * The price is the sample's own Taka amount, with no yen rate involved. The badge names no
 * service, which keeps it grey and sets the example apart from real stock.
 */
export function ShopExampleCard({ item }: ExampleProps<typeof HOME_SAMPLE_SHOP_ITEMS>) {
  const { t } = useLang();
  const format = useFormatDisplayPrice();
  // Only the title is passed on, as this sample's price is in Taka and the request link takes a
  // yen price in the proxy card.
  const request = proxyRequestLink(item.title);
  return (
    <GoodsCard
      to={request}
      title={item.title}
      image={item.image}
      badges={<CardBadge>{t("Example", "উদাহরণ")}</CardBadge>}
      facts={
        <>
          <span>{t("Not in stock yet", "এখনো স্টকে নেই")}</span>
          <span className="max-sm:hidden">{t("Price guide", "আনুমানিক দাম")}</span>
        </>
      }
      actions={
        <Link to={request} className={buttonClass("plain", "small")}>
          {t("Request this item", "এটি আনতে বলুন")}
        </Link>
      }
    >
      <CardPrice price={format(item.priceBdt)} />
    </GoodsCard>
  );
}

/**
 * Shows the yen price among the facts and a Taka guide price below the title. The hint and the
 * note both say that delivery is left out, so they must change together with guidePriceBdt.
 */
export function ProxyExampleCard({ item }: ExampleProps<typeof HOME_SAMPLE_PROXY_ITEMS>) {
  const { t, place } = useLang();
  const format = useFormatDisplayPrice();
  // The Taka price follows this rate on every render. If the rate were 0.8 and the fee 10 percent,
  // 1,000 yen would give 1,000 × 0.8 × 1.1 = 880 Taka.
  const { rate } = useEffectiveYenRate();
  const { title, jpy, marketplace, origin, image } = item;
  const request = proxyRequestLink(title, jpy, marketplace);
  return (
    <GoodsCard
      to={request}
      title={title}
      image={image}
      badges={<CardBadge service="proxy">{marketplace}</CardBadge>}
      facts={
        <>
          <span>{t(`Origin: ${origin}`, `${place(origin)} থেকে`)}</span>
          <span>{formatYenRounded(jpy)}</span>
        </>
      }
      hasLongPrice
      actions={
        <Link to={request} className={buttonClass("proxy", "small")}>
          {t("Order this item", "এটি অর্ডার করুন")}
        </Link>
      }
    >
      <CardPrice
        price={format(guidePriceBdt(jpy, rate))}
        hint={t(
          "Item price + Zemora service fee, before delivery",
          "পণ্যের দাম + Zemora ফি, ডেলিভারি বাদে",
        )}
        note={t(
          `Excl. delivery · ~${JAPAN_DELIVERY_DAYS.en}`,
          `ডেলিভারি বাদে · প্রায় ${JAPAN_DELIVERY_DAYS.bn}`,
        )}
      />
    </GoodsCard>
  );
}

/**
 * An origin other than "JP" is shown as Bangladesh. The price is named a guide price, since no bid
 * stands behind it.
 */
export function AuctionExampleCard({ item }: ExampleProps<typeof HOME_SAMPLE_AUCTION_ITEMS>) {
  const { t } = useLang();
  const format = useFormatDisplayPrice();
  return (
    <GoodsCard
      to={auctionPaths.home}
      title={item.title}
      image={item.image}
      badges={<CardBadge service="auction">{t("Example lot", "উদাহরণ")}</CardBadge>}
      facts={
        <>
          <span>
            {item.origin === "JP"
              ? t("From Japan", "জাপান থেকে")
              : t("From Bangladesh", "বাংলাদেশ থেকে")}
          </span>
          <span className="max-sm:hidden">Zem Auction</span>
        </>
      }
      actions={
        <Link to={auctionPaths.home} className={buttonClass("auction", "small")}>
          {t("View Auctions", "নিলাম দেখুন")}
        </Link>
      }
    >
      <CardPrice name={t("Guide Price", "আনুমানিক দাম")} price={format(item.guideBdt)} />
    </GoodsCard>
  );
}
