/*
 * Turns a link to an item's page into values for the daily item form. Reading the link can fail,
 * and then the caller gets a reason to show instead of data. A page that was read is merged in a
 * second step, which leaves alone what is already filled in.
 */
import { type Result, refuse } from "../../../lib/result";
import { MAX_DAILY_ITEM_IMAGES } from "../../../picks/daily-item";
import type { MasterPricingConfig } from "../../../pricing/master-pricing";
import { guessDraftCategory } from "../../../proxy/guess-category";
import type { ProductFromLink } from "../../../proxy/product-from-link";
import { readProductLink } from "../../../proxy/read-product-link";
import { assistListing } from "../../../seller/imported-listing";
import { cleanListingTitle } from "../../../shop/product-texts";
import { type DailyItemForm, emptyDailyItemForm } from "./daily-item-form";

/** Data from an item's page in Japan. */
type ItemPage = Pick<
  DailyItemForm,
  "link" | "name" | "priceJPY" | "category" | "condition" | "images" | "imagePaths"
> & { isSoldOut: boolean };

/** Sellers write "未使用" for unused items. */
function conditionOf({ condition, conditionText }: ProductFromLink): string {
  if (condition === "New") return "new";
  // Only an exact "New" counts as new, so an unknown condition without that word ends as "used".
  return conditionText.includes("未使用") ? "like_new" : "used";
}

/** Reads an item's page, and translates its name into English if possible. */
export async function readItemPage(
  pricing: MasterPricingConfig,
  link: string,
): Promise<Result<ItemPage>> {
  const read = await readProductLink(link);
  if (!read.ok) return refuse(read.reason || "Could not read the link — type the details.");
  const product = read.data;
  const help = await assistListing(product);
  const images = product.images.slice(0, MAX_DAILY_ITEM_IMAGES);
  // A missing or zero price becomes an empty text, not "0". Each photo gets an empty path to keep
  // both lists equally long. Only an explicit false means sold out; unknown availability doesn't.
  return {
    ok: true,
    data: {
      link: product.url || link,
      name: cleanListingTitle(help?.titleEn || product.title),
      priceJPY: product.priceJpy ? String(product.priceJpy) : "",
      category: guessDraftCategory(pricing, product),
      condition: conditionOf(product),
      images,
      imagePaths: images.map(() => ""),
      isSoldOut: product.available === false,
    },
  };
}

/** Fills in only fields that are still empty. */
export function fillEmptyFields(
  form: DailyItemForm,
  { images, imagePaths, ...page }: ItemPage,
): Partial<DailyItemForm> {
  const untouched = emptyDailyItemForm();
  const filled: Partial<DailyItemForm> = { link: page.link };
  for (const field of ["name", "priceJPY", "category", "condition"] as const) {
    // Compares with a fresh form, so a field that still has its starting value counts as empty.
    if (form[field] === untouched[field]) filled[field] = page[field];
  }
  // Photos come all or none: a form with one photo keeps just that one. Spreading false adds
  // nothing.
  return { ...filled, ...(form.images.length === 0 && { images, imagePaths }) };
}
