/*
 * Checks the option picker together with the choice logic behind it. `Chooser` plays the part of
 * the page: it holds the pick, derives the choice and feeds both to the picker, so a click runs
 * the whole circle. The table at the end tests the stock rules alone, without rendering.
 */
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { useState } from "react";
import { afterEach, expect, it } from "vitest";
import { type ShopProduct, toShopProduct } from "../shop-product";
import { OptionPicker } from "./OptionPicker";
import { firstPick, type ProductChoice, readChoice } from "./product-choice";

afterEach(cleanup);

/**
 * The id joins colour and size, such as "RedS", and has to match the keys of `variantStock` below.
 */
const option = (color: string, size: string, priceBdt: number) => ({
  id: color + size,
  color,
  size,
  priceBdt,
});

/**
 * Red S is sold out, Red M is low and Blue S is plentiful. Green L has no stock entry, and pairs
 * such as Blue M don't exist at all.
 */
const shirt = toShopProduct("shirt", {
  status: "active",
  priceBdt: 500,
  stock: 12,
  variants: [
    option("Red", "S", 500),
    option("Red", "M", 800),
    option("Blue", "S", 900),
    option("Green", "L", 900),
  ],
  variantStock: { RedS: 0, RedM: 2, BlueS: 12 },
});

/**
 * Written on each render of `Chooser`, so after a click the tests can read the newest choice
 * without looking at the page.
 */
let choice: ProductChoice;

function Chooser({ product }: { product: ShopProduct }) {
  const [picked, setPicked] = useState(() => firstPick(product));
  choice = readChoice(product, picked);
  return (
    <OptionPicker
      product={product}
      picked={picked}
      isMissing={choice.isMissing}
      onPick={setPicked}
    />
  );
}

const value = (name: string) => screen.getByRole("button", { name });
/**
 * The text joins the value and its note without a space, hence "RedSold out" in the expected list.
 */
const notes = () =>
  screen.getAllByRole("button").map((button) => `${button.ariaLabel}: ${button.textContent}`);

it("opens on the first colour and size, and shows what is left of each", async () => {
  render(<Chooser product={shirt} />);
  expect(screen.getAllByRole("button", { pressed: true })).toEqual([value("Red"), value("S")]);
  expect(notes()).toEqual([
    "Red: RedSold out",
    "Blue: Blue",
    "Green: Green",
    "S: SSold out",
    "M: M2 left",
    "L: L",
  ]);
  expect(choice).toMatchObject({ soldOut: true, basePriceBdt: 500 });
  // A struck-out value has no stock in any combination. S isn't struck although Red S is sold out,
  // because Blue S has 12.
  const struck = () => [...document.querySelectorAll(".line-through")].map((e) => e.textContent);
  expect(struck()).toEqual(["Green", "L"]);

  await userEvent.click(value("M"));
  expect(choice).toMatchObject({ available: 2, isLow: true, maxQuantity: 2, basePriceBdt: 800 });

  // M stays picked when the colour changes, which leads to Blue M, a pair that doesn't exist.
  await userEvent.click(value("Blue"));
  expect(screen.getByRole("status").textContent).toBe(
    "This combination is not available — pick another.",
  );
  expect(choice).toMatchObject({ isMissing: true, soldOut: true });

  // Blue S has 12 in stock, yet one order may take no more than 10.
  await userEvent.click(value("S"));
  expect(choice).toMatchObject({ available: 12, isLow: false, maxQuantity: 10, basePriceBdt: 900 });
  expect(screen.queryByRole("status")).toBeNull();
});

// The columns are name, product fields, `isLow` and `soldOut`. A stock equal to the seller's
// threshold counts as low, and the status "sold_out" wins over a stock of 6.
it.each([
  ["with the seller's warnings off", { lowStockThreshold: 0, stock: 3 }, true, false],
  ["below the seller's own mark", { lowStockThreshold: 5, stock: 5 }, true, false],
  ["above it", { lowStockThreshold: 3, stock: 4 }, false, false],
  ["marked as sold out", { status: "sold_out", stock: 6 }, false, true],
  ["with nothing left", { stock: 0 }, false, true],
])("a product without options, %s", (_what, fields, isLow, soldOut) => {
  const product = toShopProduct("kettle", { status: "active", priceBdt: 900, ...fields });
  expect(readChoice(product, firstPick(product))).toMatchObject({
    isLow,
    soldOut,
    isMissing: false,
  });
});
