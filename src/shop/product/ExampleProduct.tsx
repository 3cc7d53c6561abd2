/*
 * Renders a product page for a sample record, with a working quantity selector but no way to buy.
 * The quantity is the only state, and it drives the price shown; nothing is written to a cart or
 * an order. The one button leads to the shop's home page, and the page is marked noindex to keep
 * the sample out of search results.
 */
import { useState } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { shopPaths, sitePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { formatTaka } from "../../lib/money";
import { buttonClass } from "../../widgets/button-class";
import { Notice } from "../../widgets/Notice";
import { Crumbs } from "../../widgets/ServiceBand";
import { QuantitySelect } from "../buying/QuantitySelect";
import {
  type SampleShopProduct,
  SHOP_DELIVERY_NOTE,
  SHOP_NO_PROXY_FEE_NOTE,
  SHOP_PREVIEW_NOTICE,
} from "../demo-records";

/** A preview of the product page, with a sample that can't be bought. */
export function ExampleProduct({ product }: { product: SampleShopProduct }) {
  // The sample's inventory count is just the upper limit of the quantity selector.
  const { title, category, priceBdt, sampleInventoryCount, image } = product;
  // Starts at one piece. The price is multiplied by it, so a sample at 1,200 shows the amount for
  // 3,600 once three are selected.
  const [quantity, setQuantity] = useState(1);
  const { t, say, named } = useLang();
  // Built during render because the labels depend on the language. The last crumb has no `to`,
  // since it stands for this page itself.
  const way = [
    { label: t("Home", "হোম"), to: sitePaths.home },
    { label: "Zem Shop", to: shopPaths.home },
    { label: t("Example", "উদাহরণ") },
  ];
  return (
    <div className="mx-auto w-full max-w-content px-4 pb-12 md:px-6">
      <SeoHead title={`${title} — Example — Zem Shop`} noindex />
      <Crumbs crumbs={way} />
      <div className="grid gap-6 md:grid-cols-2 md:gap-8">
        <img
          src={image}
          alt={title}
          className="aspect-square w-full rounded-card bg-image-surface object-contain"
        />
        <div className="grid content-start justify-items-start gap-4">
          <Notice tone="info">
            {t(SHOP_PREVIEW_NOTICE, "এটি শুধু উদাহরণ: দাম ও স্টক আসল নয়, পণ্যটি কেনা যাবে না।")}
          </Notice>
          <div>
            <p className="text-muted text-sm">{named(category)}</p>
            <h1 className="text-pretty text-lg lg:text-xl">{title}</h1>
          </div>
          <p className="font-bold font-display text-xl tabular-nums">
            {formatTaka(priceBdt * quantity)}
          </p>
          <QuantitySelect
            label={t("Quantity", "পরিমাণ")}
            value={quantity}
            max={sampleInventoryCount}
            onChange={setQuantity}
          />
          <p className="text-sm">{say(SHOP_DELIVERY_NOTE)}</p>
          <p className="text-sm">{say(SHOP_NO_PROXY_FEE_NOTE)}</p>
          <Link to={shopPaths.home} className={buttonClass("shop")}>
            {t("See what is in stock", "স্টকে যা আছে দেখুন")}
          </Link>
        </div>
      </div>
    </div>
  );
}
