import { existsSync } from "node:fs";
import { expect, it } from "vitest";
import { CATEGORY_TREE, SHOP_DEPARTMENT_NAMES } from "../../src/shop/category-tree";
import { createBackend } from "../backend";
import { addSampleData } from ".";
import { productDocuments } from "./products";

it("names no picture that isn't there", async () => {
  const backend = createBackend({ folder: null, passwordCost: 2 });
  let written = "";
  backend.documents.onCommit((changes) => {
    written += JSON.stringify(changes);
  });
  await addSampleData(backend);
  backend.close();
  const pictures = new Set(written.match(/\/images\/[\w./-]+/g));
  expect(pictures.size).toBeGreaterThan(100);
  expect([...pictures].filter((path) => !existsSync(`public${path}`))).toEqual([]);
});

it("has goods on every shelf that it names, in every department", () => {
  const products = Object.values(productDocuments);
  for (const { title, categorySummary, subcategory } of products) {
    const shelves = CATEGORY_TREE[String(categorySummary)] ?? [];
    expect(["", ...shelves], String(title)).toContain(subcategory);
  }
  expect(new Set(products.map(({ categorySummary }) => categorySummary))).toEqual(
    new Set(SHOP_DEPARTMENT_NAMES),
  );
});
