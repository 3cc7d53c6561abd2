import { detectCategory } from "../pricing/detect-category";
import type { MasterPricingConfig } from "../pricing/master-pricing";
import type { ProductFromLink } from "./product-from-link";

type Described = Pick<ProductFromLink, "title" | "categoryPath" | "description">;

/** Guesses the pricing category from the details of an item's page. */
export function guessDraftCategory(
  pricing: MasterPricingConfig,
  { title, categoryPath, description }: Described,
): string {
  // The title and category path go first. Only if they give "default" do the first 300 characters
  // of the description decide, so a passing mention there can't overrule them.
  const named = detectCategory(pricing, [title, ...categoryPath].join(" "));
  return named === "default" ? detectCategory(pricing, "", description.slice(0, 300)) : named;
}
