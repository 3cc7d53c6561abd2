/*
 * Checks that each text field in PRODUCT_TEXTS gets through three places: the inputs of the
 * editor, the rows read before sending, and the facts shown to buyers. The fields come from the
 * shared list, so one added there is tested here without a change to these tests.
 */
import { cleanup, render } from "@testing-library/react";
import { afterEach, expect, it } from "vitest";
import { ENGLISH } from "../../../backend/testing/english";
import { inEnglish } from "../../lib/sentence";
import { productSpecRows } from "../../shop/product-facts";
import { PRODUCT_TEXTS, type ProductText, toShopProduct } from "../../shop/shop-product";
import { EMPTY_PRODUCT_FORM } from "../product-form";
import { productReviewRows } from "../product-review";
import { NO_ERRORS } from "./check-editor";
import { newProduct } from "./editor-values";
import { BasicSection, DeliverySection, HandlingSection } from "./ProductSections";
import type { ProductEditor } from "./use-product-editor";

afterEach(cleanup);

/** Each field contains its own name, such as "[title]". */
const NAMES = Object.fromEntries(PRODUCT_TEXTS.map((name) => [name, `[${name}]`]));

const FORM = { ...EMPTY_PRODUCT_FORM, ...NAMES };

/** The product's page shows these outside the list of facts. */
const ELSEWHERE: ProductText[] = ["title", "description", "deliveryNotes"];

/**
 * Returns the fields whose marker is in none of the values. The brackets keep a name from matching
 * ordinary words, such as "brand" within a label.
 */
const missingIn = (values: readonly string[]): ProductText[] =>
  PRODUCT_TEXTS.filter((name) => !values.some((value) => value.includes(`[${name}]`)));

it("can be typed, each field of a product", () => {
  const values = newProduct({ ...FORM, categorySummary: "Cameras & Photography" });
  // The cast supplies only values and errors, so a section that called a setter while rendering
  // would fail here.
  const editor = { values, errors: NO_ERRORS } as ProductEditor;
  render(
    <>
      <BasicSection editor={editor} />
      <HandlingSection editor={editor} />
      <DeliverySection editor={editor} />
    </>,
  );
  const isMissing = (name: string) => !document.querySelector(`[name="${name}"]`);
  expect(PRODUCT_TEXTS.filter(isMissing)).toEqual([]);
});

it("is read through before it is sent, each field of a product", () => {
  expect(missingIn(productReviewRows(FORM, ENGLISH).map(([, value]) => inEnglish(value)))).toEqual(
    [],
  );
});

it("reaches the buyers, each field of a product", () => {
  // The comparison is exact and in the sequence of PRODUCT_TEXTS: it fails when a fact goes
  // missing, and also when one of ELSEWHERE starts to appear among the facts.
  const rows = productSpecRows(toShopProduct("lamp", NAMES), null, ENGLISH);
  expect(missingIn(rows.map(([, , value]) => value))).toEqual(ELSEWHERE);
});
