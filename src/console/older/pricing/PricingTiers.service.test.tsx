/*
 * Runs the whole pricing page against a test backend and checks what ends up stored. The tests
 * seed documents, open the page as a signed-in staff member, type by field label, press a save
 * button and wait for its message. They cover defaults on a first save, filling of missing ranges,
 * edits that cross with another person's, and view-only access. The permission is set anew before
 * each test, and the page is unmounted after it.
 */
import { cleanup, fireEvent, screen, waitFor } from "@testing-library/react";
import { afterEach, beforeEach, expect, test } from "vitest";
import { pressReady } from "../../../../backend/testing/press-ready";
import { openDesk, signInSadia } from "../../../../backend/testing/staff";
import { PRICING_CATEGORIES } from "../../../pricing/categories";
import { PricingTiers } from "./PricingTiers";

await signInSadia();

/**
 * Returns the result of setAll, so that beforeEach and the last test can wait for the permission
 * to be in place.
 */
const mayPrice = (level: string) =>
  backend.documents.setAll([
    ["adminUsers/sadia", { status: "active", permissions: { pricing: level } }],
  ]);

beforeEach(() => mayPrice("manage"));
afterEach(cleanup);

const open = () => openDesk("pricing", <PricingTiers />);
/**
 * Waits for the field, since the page shows only a loading text until config/pricing has been
 * read.
 */
const type = async (label: string, value: string) =>
  fireEvent.change(await screen.findByLabelText(label), { target: { value } });
const press = (name: string) => pressReady(screen.getByRole("button", { name }));
const stored = (name: string) => backend.store.get(`config/${name}`);
const entriesOf = (log: string) =>
  [...backend.documents].filter(({ collection }) => collection === log);

test("a new installation's first save keeps what isn't on the page, and both logs tell of it", async () => {
  // Nothing is seeded for config/pricing. The package limit and referral bonus checked below have
  // no field on the page, so they can only come from the defaults. The typed 1700.9 is stored as
  // 1700 because the page drops the fraction.
  open();
  await type("Basic Tier", "1700.9");
  await press("SAVE CHANGES");
  await screen.findByText("Pricing updated successfully!");
  expect(stored("pricing")).toMatchObject({
    tiers: { basic: { ratePerKg: 1_700, label: "Basic" } },
    fees: { maxPackageValue: 500_000 },
    promotions: { referralBonusAmount: 1_000 },
  });
  // The wait allows for log entries that arrive after the success message.
  await waitFor(() => {
    expect(entriesOf("adminLogs")).toHaveLength(1);
    expect(entriesOf("adminActivityLog")).toHaveLength(1);
  });
});

test("two stored ranges are saved with all others, and an emptied field counts as 0", async () => {
  const range = { min: 1, max: 2 };
  backend.documents.setAll([["config/travelerEarnings", { watch: range, golf: range }]]);
  open();
  // The card below has a field with the same name.
  const least = () => screen.getAllByLabelText("⌚ Watch: Min ¥")[0] as HTMLElement;
  // The stored 1 must be on screen before the edit, or the change could be made on defaults.
  await waitFor(() => expect(least()).toHaveProperty("value", "1"));
  fireEvent.change(least(), { target: { value: "" } });
  await press("SAVE EARNINGS");
  await screen.findByText("Traveler earnings saved!");
  // The save stamps are taken off first, so that the key count covers categories alone.
  const { updatedAt, updatedBy, ...ranges } = stored("travelerEarnings") ?? {};
  // Only two categories were seeded; the rest come from the defaults that the reader fills in.
  expect(Object.keys(ranges)).toHaveLength(PRICING_CATEGORIES.length);
  expect(ranges).toMatchObject({ watch: { min: 0, max: 2 }, golf: range });
  expect([typeof updatedAt, updatedBy]).toEqual(["object", "sadia"]);
});

test("what another owner has saved isn't put back, and a typed figure is what is saved", async () => {
  const bag = { bagWeightKg: 20, fullBagValue: 38_000, maxWeightKg: 32, minPrice: 500 };
  backend.documents.setAll([["config/weightPricing", bag]]);
  open();
  await type("Max Weight (kg)", "31");
  // Changes a field that this user hasn't touched, while 31 is still unsaved in another.
  const theirs = { ...stored("weightPricing"), minPrice: 700 };
  backend.documents.setAll([["config/weightPricing", theirs]]);
  await waitFor(() =>
    expect(screen.getByLabelText("Minimum Price (¥)")).toHaveProperty("value", "700"),
  );
  await press("SAVE WEIGHT PRICING");
  await screen.findByText("Weight & size pricing saved!");
  // Both edits survive: the typed 31 and the other owner's 700.
  expect(stored("weightPricing")).toMatchObject({ maxWeightKg: 31, minPrice: 700 });

  // Now both change the same field. The stored 800 stays, the typed 600 isn't written, and the
  // page shows 800 in bold.
  await type("Minimum Price (¥)", "600");
  backend.documents.setAll([["config/weightPricing", { ...theirs, minPrice: 800 }]]);
  await press("SAVE WEIGHT PRICING");
  await screen.findByText("800", { selector: "b" });
  expect(stored("weightPricing")).toMatchObject({ minPrice: 800 });
});

test("whoever may only look sees the stored prices, and can't save any", async () => {
  await mayPrice("view");
  backend.documents.setAll([["config/weightPricing", { bagWeightKg: 20, fullBagValue: 38_000 }]]);
  open();
  expect(await screen.findByDisplayValue("38000")).toBeDefined();
  // The page has six cards with a save button, and the wait is needed until the access level has
  // taken effect.
  const saves = () => screen.getAllByRole<HTMLButtonElement>("button", { name: /^SAVE/ });
  await waitFor(() => expect(saves().map(({ disabled }) => disabled)).toEqual(Array(6).fill(true)));
});
