/*
 * Plays through the offer page as staff would: write the texts, tick a product and send. The first
 * test does so as an owner and checks the letter in the outbox; the second checks that view
 * permission leaves both send buttons disabled. Both use the data stored once at the start.
 */
import { cleanup, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeAll, expect, test, vi } from "vitest";
import type { Plain } from "../../../../../backend/platform/values";
import { openDesk, signInOwner, signInSadia } from "../../../../../backend/testing/staff";
import { MarketingAdmin } from "./MarketingAdmin";

const { store, outbox } = backend;

/**
 * Describes an item that can be offered; each case below changes only the field it is about.
 */
const item = (name: string, fields: Plain): Plain => ({
  name,
  priceJPY: 3_000,
  category: "default",
  status: "available",
  active: true,
  showOnWebsite: true,
  ...fields,
});

beforeAll(() =>
  store.write((batch) => {
    batch.set("dailyItems/cup", item("Cup", {}));
    // This category leaves the item without a final price, so it is listed but can't be ticked.
    batch.set("dailyItems/drone", item("Drone", { category: "drone" }));
    batch.set("dailyItems/hidden", item("Hidden", { showOnWebsite: false }));
    // The plus sign shows whether the address is encoded in the link: it has to arrive as %2B, as
    // a bare plus may be read as a space.
    batch.set("subscribers/mina+x@example.com", {
      email: "mina+x@example.com",
      marketingConsent: true,
      unsubscribeToken: "abc",
    });
    // Declined, so the button must say 1 subscriber and not 2.
    batch.set("subscribers/gone@example.com", {
      email: "gone@example.com",
      marketingConsent: false,
    });
    batch.set("adminUsers/sadia", { status: "active", permissions: { marketing: "view" } });
  }),
);
afterEach(cleanup);

const button = (name: RegExp) => screen.findByRole<HTMLButtonElement>("button", { name });

/**
 * Fills in all that an offer needs, so a button that is still disabled afterwards is so for
 * another reason.
 */
async function compose() {
  await userEvent.type(await screen.findByLabelText("Subject line"), "New cups");
  await userEvent.type(screen.getByLabelText("Headline"), "Cups");
  await userEvent.type(screen.getByLabelText("Subheadline"), "From Seto.");
  await userEvent.click(await screen.findByRole("checkbox", { name: /^Cup/ }));
}

test("an offer shows what has a final price, and goes to those who agree to it", async () => {
  // Without this answer, sending would stop at the confirmation.
  vi.spyOn(window, "confirm").mockReturnValue(true);
  await signInOwner();
  openDesk("marketing", <MarketingAdmin />);
  await compose();
  const unpriced = screen.getByRole<HTMLInputElement>("checkbox", { name: /^Drone.*No price yet/ });
  expect(unpriced.disabled).toBe(true);
  expect(screen.queryByText("Hidden")).toBeNull();

  await userEvent.click(await button(/^Send to 1 subscriber$/));
  expect(await screen.findByText("Sent 1/1 (0 failed)")).toBeDefined();
  const [letter] = outbox.list();
  expect(letter).toMatchObject({ to: "mina+x@example.com", subject: "New cups" });
  expect(letter?.html).toContain("email=mina%2Bx%40example.com&amp;token=abc");
  expect(letter?.html).toMatch(/\/item\/cup"/);
});

test("who may only look composes, and sends nothing", async () => {
  await signInSadia();
  openDesk("marketing", <MarketingAdmin />);
  await compose();
  // The form is complete and there is a subscriber, so only the missing permission can disable
  // this.
  expect((await button(/^Send to 1/)).disabled).toBe(true);
  expect((await button(/^Send test/)).disabled).toBe(true);
});
