/*
 * Checks the product card by its whole text, once for each state a product can be shown in here,
 * and once in Bengali. Every product goes through `toShopProduct` first, so the cards get the same
 * kind of object as in the shop.
 */
import { cleanup, render, screen } from "@testing-library/react";
import { MemoryRouter } from "react-router";
import { afterEach, expect, it } from "vitest";
import { LanguageContext } from "../../base/lang";
import { toShopProduct } from "../shop-product";
import { ShopProductCard } from "./ShopProductCard";

afterEach(cleanup);

const option = (id: string, priceBdt: number) => ({ id, color: id, size: "", priceBdt });
/**
 * Only red has a stock entry, which is enough for the card to offer the options.
 */
const options = { variants: [option("red", 900), option("blue", 1200)], variantStock: { red: 5 } };

// Each row gives a name, the fields that differ from the basic kettle, and the expected text. A
// stock of 3 brings "Only 3 left", while the basic 5 brings no warning.
it.each([
  [
    "on sale",
    { brand: "Acme", soldCount: 1203 },
    "AcmeKettle1,203 sold৳900Delivery by By Sat, 2 JanAdd to cart",
  ],
  ["with little left", { stock: 3 }, "Kettle৳900Delivery by By Sat, 2 JanOnly 3 leftAdd to cart"],
  [
    "with the seller's warnings off",
    { stock: 2, lowStockThreshold: 0 },
    "Kettle৳900Delivery by By Sat, 2 JanAdd to cart",
  ],
  ["with options", options, "Kettlefrom৳900Delivery by By Sat, 2 JanSee options"],
  ["sold out", { ...options, status: "sold_out" }, "Sold outKettlefrom৳900See details"],
  ["without stock", { stock: 0 }, "Sold outKettle৳900See details"],
  [
    "without a name and a photo, and used",
    { title: " ", images: [], condition: "Used, like new" },
    "No photo yetPre-ownedUntitled product৳900Delivery by By Sat, 2 JanAdd to cart",
  ],
])("shows a product %s", (_what, fields, text) => {
  const product = toShopProduct("kettle", {
    title: "Kettle",
    status: "active",
    priceBdt: 900,
    stock: 5,
    images: ["/kettle.webp"],
    ...fields,
  });
  render(<ShopProductCard product={product} deliveryBy="Sat, 2 Jan" />, { wrapper: MemoryRouter });
  // `textContent` puts no spaces between elements and ignores CSS, so the wordings for wide and
  // narrow screens both appear: "Delivery by By".
  expect(screen.getByRole("article").textContent).toBe(text);
});

it("speaks Bengali, too", () => {
  // Has no `images`, hence the words for a missing photo at the start of the expected text.
  const kettle = { title: "Kettle", status: "active", priceBdt: 900, stock: 1, soldCount: 1203 };
  render(
    <LanguageContext value={{ lang: "bn", setLang: () => {} }}>
      <ShopProductCard product={toShopProduct("kettle", kettle)} deliveryBy="শনি, ২ জানু" />
    </LanguageContext>,
    { wrapper: MemoryRouter },
  );
  expect(screen.getByRole("article").textContent).toBe(
    "এখনো ছবি নেইKettle1,203টি বিক্রি৳900ডেলিভারি শনি, ২ জানু-এর মধ্যেআর মাত্র 1টি আছেকার্টে যোগ করুন",
  );
});
