import { departmentTint, type ShopDepartment } from "../../base/departments";
import { useLang } from "../../base/lang";
import { shopPaths } from "../../base/paths";
import { formatNumber } from "../../lib/numbers";
import { ProductPrice } from "../../pricing/ProductPrice";
import { variantPricePrefix } from "../../pricing/price-words";
import { Skeleton } from "../../widgets/ListStates";
import { Slideshow } from "../../widgets/Slideshow";
import { productTitle } from "../product-texts";
import type { ShopProduct } from "../shop-product";
import { CategoryCampaign } from "./CategoryCampaign";
import { CATEGORY_EXAMPLES } from "./category-examples.built";
import { ExampleSlide } from "./ExampleSlide";
import { SpotlightSlide } from "./SpotlightSlide";

const SPOTLIGHT_SECONDS = 6;
/** With fewer than two best sellers, examples are added up to this many slides. */
const SLIDES_WITH_EXAMPLES = 4;

type BestSellerSpotlightProps = {
  department: ShopDepartment;
  bestSellers: readonly ShopProduct[];
  loading: boolean;
};

/** The best sellers of a department, or examples of what Zemora can buy for it in Japan. */
export function BestSellerSpotlight({
  department,
  bestSellers,
  loading,
}: BestSellerSpotlightProps) {
  const { name, slug, color } = department;
  const { t, named } = useLang();
  if (loading) return <SpotlightPlaceholder color={color} />;

  const live = bestSellers.map((product, at) => ({
    key: product.id,
    content: <BestSellerSlide department={department} product={product} rank={at + 1} />,
  }));
  const examples = (CATEGORY_EXAMPLES[name] ?? []).map((example, at) => ({
    key: example.id,
    content: (
      <ExampleSlide
        department={department}
        example={example}
        isFirst={at === 0 && live.length === 0}
      />
    ),
  }));
  const slides = live.length < 2 ? [...live, ...examples].slice(0, SLIDES_WITH_EXAMPLES) : live;
  if (slides.length === 0) return <CategoryCampaign department={department} />;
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

/**
 * The page shell shows the best seller's title and photo in these places before the scripts load,
 * or the department's banner over the whole area.
 */
const SpotlightPlaceholder = ({ color }: Pick<ShopDepartment, "color">) => (
  <div
    data-early="banner"
    className="relative grid h-79 grid-cols-[minmax(0,1fr)_7rem] content-start gap-x-4 gap-y-3 rounded-card p-4 pt-6.75 md:h-84 md:grid-cols-[minmax(0,1fr)_15rem] md:gap-x-8 md:px-10 md:py-6 overflow-hidden"
    style={{ background: departmentTint(color) }}
  >
    <Skeleton className="col-span-2 h-6" />
    <div data-early="title" className="line-clamp-2 font-bold font-display text-base md:text-xl" />
    <div className="aspect-square rounded-card bg-white p-1.5">
      <div data-early="picture" className="size-full" />
    </div>
  </div>
);

type BestSellerSlideProps = { department: ShopDepartment; product: ShopProduct; rank: number };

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
