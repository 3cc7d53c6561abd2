/*
 * Turns a department's best sellers into slides and puts them in one slideshow, followed by the
 * slides the caller adds. The order of `bestSellers` decides the ranks, so the list must arrive
 * sorted. `BestSellerSlide` fills the shared `SpotlightSlide` layout with a product's title,
 * price, first image and sales.
 */
import type { ReactNode } from "react";
import type { ShopDepartment } from "../../base/departments";
import { useLang } from "../../base/lang";
import { shopPaths } from "../../base/paths";
import { formatNumber } from "../../lib/numbers";
import { ProductPrice } from "../../pricing/ProductPrice";
import { variantPricePrefix } from "../../pricing/price-words";
import { Slideshow } from "../../widgets/Slideshow";
import { productTitle } from "../product-texts";
import type { ShopProduct } from "../shop-product";
import { SpotlightSlide } from "./SpotlightSlide";

/**
 * Applies to the further slides too, since the time is set on the joined list.
 */
const SPOTLIGHT_SECONDS = 6;

type BestSellerSlidesProps = {
  department: ShopDepartment;
  bestSellers: readonly ShopProduct[];
  /** Slides after the best sellers. */
  further?: readonly { key: string; content: ReactNode }[];
};

export function BestSellerSlides({ department, bestSellers, further = [] }: BestSellerSlidesProps) {
  const { name, slug, color } = department;
  const { t, named } = useLang();
  // The rank is the position plus one: the product at index 0 becomes “#1”.
  const own = bestSellers.map((product, at) => ({
    key: product.id,
    content: <BestSellerSlide department={department} product={product} rank={at + 1} />,
  }));
  // The number of slides is part of the slideshow's key, so going from two slides to three also
  // starts it anew.
  const slides = [...own, ...further];
  return (
    <Slideshow
      // Restarts the slideshow for another department.
      key={`${slug} ${slides.length}`}
      label={t(`${name} best sellers`, `${named(name)}: সবচেয়ে বেশি বিক্রি`)}
      color={color}
      slides={slides.map((slide) => ({ ...slide, seconds: SPOTLIGHT_SECONDS }))}
    />
  );
}

type BestSellerSlideProps = { department: ShopDepartment; product: ShopProduct; rank: number };

/**
 * The sales note is left out for a product with no sales yet. Only rank 1 is marked as the first
 * slide, so slides added after the best sellers must set their own `isFirst`.
 */
function BestSellerSlide({ department, product, rank }: BestSellerSlideProps) {
  const { t, named } = useLang();
  const { name } = department;
  return (
    <SpotlightSlide
      department={department}
      badge={t(`Best seller #${rank} · ${name}`, `বেশি বিক্রি #${rank} · ${named(name)}`)}
      note={
        product.soldCount > 0 &&
        t(
          `${formatNumber(product.soldCount)} sold`,
          `${formatNumber(product.soldCount)}টি বিক্রি হয়েছে`,
        )
      }
      title={productTitle(product)}
      action={{ text: t("Shop now", "এখনই দেখুন"), to: shopPaths.product(product.id) }}
      image={product.images[0]}
      isFirst={rank === 1}
      rank={rank}
    >
      <ProductPrice product={product} size="page" prefix={variantPricePrefix(product)} />
    </SpotlightSlide>
  );
}
