/*
 * Writes figures from the business rules, the example orders and the contact data into the
 * articles, so the texts need not repeat them by hand. FACTS is built once, when the module loads:
 * shared figures keep their plain names, while the sums of an example order get a name of two
 * parts joined by a dot. fillPlaceholders then looks up each name it finds in braces.
 */
import { CONTACT_INFO } from "../../base/contact-info";
import { ownValue } from "../../lib/records";
import { OFFICE_AREA } from "../../platform/operator";
import { PRODUCT_DOMAIN } from "../../platform/settings";
import { EXAMPLE_YEN_RATE, exampleOrder } from "../example-order";
import { FIGURES } from "../pages/figures";

const { customs, delivery, proxy, returns } = FIGURES;

/**
 * Each key is the first part of a placeholder, so renaming one makes the articles that use it
 * fail.
 */
const EXAMPLES = {
  serum: exampleOrder({ category: "cosmetics", priceJpy: 3_200 }),
  headphones: exampleOrder({ category: "headphones", priceJpy: 18_000 }),
  pen: exampleOrder({ category: "stationery", priceJpy: 1_500 }),
  jacket: exampleOrder({ category: "fashion", priceJpy: 6_000, source: "Mercari" }),
  /** The same items ordered separately and together. */
  twoShirts: exampleOrder({ category: "fashion", priceJpy: 2_990, quantity: 2 }),
  fourShirts: exampleOrder({ category: "fashion", priceJpy: 2_990, quantity: 4 }),
};

/**
 * Values that articles insert with braces, computed from the business rules and the operator's
 * data.
 */
const FACTS: Record<string, string | number> = {
  ...proxy,
  ...delivery,
  ...returns,
  ...customs,
  ...Object.fromEntries(
    Object.entries(EXAMPLES).flatMap(([name, sums]) =>
      Object.entries(sums).map(([sum, taka]) => [`${name}.${sum}`, taka]),
    ),
  ),
  yenRate: EXAMPLE_YEN_RATE,
  domain: PRODUCT_DOMAIN,
  office: OFFICE_AREA.en,
  email: CONTACT_INFO.email || "the address at the foot of this page",
  phone: CONTACT_INFO.bdPhone || "the number at the foot of this page",
  japanWhatsApp: CONTACT_INFO.jpWhatsApp || "the number at the foot of this page",
};

/** Replaces placeholders such as "{japanDays}" in a text. */
export const fillPlaceholders = (text: string): string =>
  text.replace(/\{([\w.]+)\}/g, (_, name) => {
    const fact = ownValue(FACTS, name);
    // Only undefined fails, so a figure of 0 is still written.
    if (fact === undefined) throw new Error(`An article asks for "${name}", which nobody tells.`);
    // Numbers go in without separators: 18000 becomes "18000".
    return String(fact);
  });
