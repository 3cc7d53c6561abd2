/*
 * Holds the steps by which a seller moves an order along, for journeys that need a parcel on its
 * way. They build on each other: an order is opened, packed, shipped and then delivered, and each
 * step expects the page to be where the one before left it.
 */
import type { Page } from "@playwright/test";
import { sellerPaths } from "../src/base/paths";
import { expect, tickAll } from "./zemora";

/** A seller opens an order from one of the tabs. */
export async function openOrder(page: Page, tab: string, item: RegExp) {
  await page.goto(`${sellerPaths.orders}?tab=${tab}`);
  await page.getByRole("link", { name: item }).click();
}

/**
 * Ends with the hand-over list ticked as well, so that shipping can follow at once. A caller
 * passes another text when the packing page shows something special, such as the cash to collect.
 */
export async function pack(page: Page, expected = "Tick all 6 steps to continue.") {
  await page.getByRole("button", { name: "Start packing" }).click();
  await expect(page.getByText(expected)).toBeVisible();
  await tickAll(page);
  await page.getByRole("button", { name: "Packed — ready to ship" }).click();
  // The heading has to be there before the second ticking, or the boxes of the packing list could
  // be taken again.
  await expect(page.getByRole("heading", { name: /^Hand the parcel/ })).toBeVisible();
  await tickAll(page);
}

export const ship = (page: Page) => page.getByRole("button", { name: /^Mark shipped/ }).click();

export async function deliver(page: Page) {
  await page.getByRole("button", { name: "Mark delivered" }).click();
  // Delivery asks for a second press before it counts.
  await page.getByRole("button", { name: "Yes, it was delivered" }).click();
  await expect(page.getByRole("heading", { name: /^Delivered/ })).toBeVisible();
}
