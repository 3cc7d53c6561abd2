import { departmentTint, type ShopDepartment } from "../../base/departments";
import { Skeleton } from "../../widgets/ListStates";
import type { ShopProduct } from "../shop-product";
import { BestSellerSlides } from "./BestSellerSlides";
import { CategoryCampaign } from "./CategoryCampaign";
import { CATEGORY_EXAMPLES } from "./category-examples.built";
import { ExampleSlide } from "./ExampleSlide";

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
  if (loading) return <SpotlightPlaceholder color={department.color} />;

  const examples = (CATEGORY_EXAMPLES[department.name] ?? []).map((example, at) => ({
    key: example.id,
    content: (
      <ExampleSlide
        department={department}
        example={example}
        isFirst={at === 0 && bestSellers.length === 0}
      />
    ),
  }));
  const further =
    bestSellers.length < 2 ? examples.slice(0, SLIDES_WITH_EXAMPLES - bestSellers.length) : [];
  return bestSellers.length + further.length === 0 ? (
    <CategoryCampaign department={department} />
  ) : (
    <BestSellerSlides department={department} bestSellers={bestSellers} further={further} />
  );
}

/**
 * The page shell shows the best seller's title and photo in these places before the scripts load,
 * and then all of it. It removes them if the department has a banner.
 */
const SpotlightPlaceholder = ({ color }: Pick<ShopDepartment, "color">) => (
  <div
    data-early="best-sellers"
    className="grid h-75 grid-cols-[minmax(0,1fr)_7rem] content-start gap-x-4 gap-y-3 rounded-card p-4 pt-6.75 md:h-84 md:grid-cols-[minmax(0,1fr)_15rem] md:gap-x-8 md:px-10 md:py-6"
    style={{ background: departmentTint(color) }}
  >
    <Skeleton className="col-span-2 h-6" />
    <div data-early="title" className="line-clamp-2 font-bold font-display text-base md:text-xl" />
    <div className="aspect-square rounded-card bg-white p-1.5">
      <div data-early="picture" className="size-full" />
    </div>
  </div>
);
