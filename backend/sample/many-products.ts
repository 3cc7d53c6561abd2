/*
 * Makes new products by mixing the active sample products: each copy keeps the other fields of a
 * random model and gets its own texts, photo addresses, price, stock and dates. The words come
 * from the models' own titles and descriptions.
 */
import { subcategoriesOf } from "../../src/base/category-tree";
import { asNumber, asText, asTexts } from "../../src/lib/records";
import { DAY_MS, MINUTE_MS } from "../../src/lib/time";
import { type Plain, Time } from "../platform/values";
import { createRandom } from "../testing/random";
import { sampleId } from "./order-progress";
import { productDocuments } from "./products";

const MODELS = Object.values(productDocuments).filter(({ status }) => status === "active");

const wordsIn = (field: string): string[] =>
  MODELS.flatMap((model) => asText(model[field]).split(" "));

/**
 * Repeated words stay in the list, so common ones are picked more often.
 */
const TITLE_WORDS = wordsIn("title");
const DESCRIPTION_WORDS = wordsIn("description");
const ROUND_PRICE = 50;

/**
 * More products, as many as a larger shop has. Their texts and photo addresses differ as much as
 * real ones, so that files with them are as long.
 */
export function manyProducts(count: number): [path: string, data: Plain][] {
  // All draws share one generator, so adding or moving a draw changes the values after it.
  const { below, pick } = createRandom(count);
  const textOf = (words: readonly string[], length: number) =>
    Array.from({ length }, () => pick(words)).join(" ");
  return Array.from({ length: count }, (_, at) => {
    const id = sampleId(`product ${at}`);
    const model = pick(MODELS);
    // One product every 20 minutes makes 72 a day: product 72 is two days old.
    const createdAt = new Time(Date.now() - DAY_MS - at * 20 * MINUTE_MS);
    // The price is 50 to 149 percent of the model's, rounded up to a multiple of 50: 1,010 at 75
    // percent is 757.5 and becomes 800.
    const data = {
      ...model,
      title: textOf(TITLE_WORDS, 4 + below(5)),
      description: textOf(DESCRIPTION_WORDS, 10 + below(30)),
      subcategory: pick(subcategoriesOf(asText(model.categorySummary))) ?? "",
      images: asTexts(model.images).map((image, photo) => `${image}?${sampleId(`${id} ${photo}`)}`),
      priceBdt: ROUND_PRICE * Math.ceil((asNumber(model.priceBdt) * (50 + below(100))) / 5_000),
      stock: below(12),
      soldCount: below(5) ? below(20) : below(400),
      createdAt,
      updatedAt: createdAt,
    };
    return [`v4SellerProducts/${id}`, data];
  });
}
