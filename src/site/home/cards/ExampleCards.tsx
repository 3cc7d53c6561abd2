import { Link } from "react-router";
import type {
  HOME_SAMPLE_AUCTION_ITEMS,
  HOME_SAMPLE_PROXY_ITEMS,
  HOME_SAMPLE_SHOP_ITEMS,
} from "../../../banners/marketing-samples";
import { auctionPaths } from "../../../base/paths";
import { formatYenRounded } from "../../../lib/money";
import { JAPAN_DELIVERY_DAYS } from "../../../picks/japan-delivery";
import { useFormatDisplayPrice } from "../../../pricing/display-currency";
import { useEffectiveYenRate } from "../../../pricing/stored-pricing";
import { proxyRequestLink } from "../../../proxy/request-link";
import { buttonClass } from "../../../widgets/button-class";
import { guidePriceBdt } from "../guide-price";
import { CardBadge } from "./CardBadge";
import { CardPrice } from "./CardPrice";
import { GoodsCard } from "./GoodsCard";

/** What stands in a row until there are enough live goods for it. Each leads to where one can get it. */

type ExampleProps<Items extends readonly unknown[]> = { item: Items[number] };

export function ShopExampleCard({ item }: ExampleProps<typeof HOME_SAMPLE_SHOP_ITEMS>) {
  const format = useFormatDisplayPrice();
  const request = proxyRequestLink(item.title);
  return (
    <GoodsCard
      to={request}
      title={item.title}
      image={item.image}
      badges={<CardBadge>Example</CardBadge>}
      facts={
        <>
          <span>Not in stock yet</span>
          <span className="max-sm:hidden">Price guide</span>
        </>
      }
      actions={
        <Link to={request} className={buttonClass("plain", "small")}>
          Request this item
        </Link>
      }
    >
      <CardPrice price={format(item.priceBdt)} />
    </GoodsCard>
  );
}

export function ProxyExampleCard({ item }: ExampleProps<typeof HOME_SAMPLE_PROXY_ITEMS>) {
  const format = useFormatDisplayPrice();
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
          <span>Origin: {origin}</span>
          <span>{formatYenRounded(jpy)}</span>
        </>
      }
      hasLongPrice
      actions={
        <Link to={request} className={buttonClass("proxy", "small")}>
          Order this item
        </Link>
      }
    >
      <CardPrice
        price={format(guidePriceBdt(jpy, rate))}
        hint="Item price + Zemora service fee, before delivery"
        note={`Excl. delivery · ~${JAPAN_DELIVERY_DAYS}`}
      />
    </GoodsCard>
  );
}

export function AuctionExampleCard({ item }: ExampleProps<typeof HOME_SAMPLE_AUCTION_ITEMS>) {
  const format = useFormatDisplayPrice();
  return (
    <GoodsCard
      to={auctionPaths.home}
      title={item.title}
      image={item.image}
      badges={<CardBadge service="auction">Example lot</CardBadge>}
      facts={
        <>
          <span>From {item.origin === "JP" ? "Japan" : "Bangladesh"}</span>
          <span className="max-sm:hidden">Zem Auction</span>
        </>
      }
      actions={
        <Link to={auctionPaths.home} className={buttonClass("auction", "small")}>
          View Auctions
        </Link>
      }
    >
      <CardPrice name="Guide Price" price={format(item.guideBdt)} />
    </GoodsCard>
  );
}
