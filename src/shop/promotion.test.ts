/*
 * Checks the validation of the promotion form and the state of a promotion over time. Both
 * functions take the current time as an argument, so a fixed NOW makes the limits exact to the
 * millisecond.
 */
import { expect, it } from "vitest";
import { DAY_MS } from "../lib/time";
import { type PromotionForm, promotionState, validatePromotion } from "./promotion";

const NOW = 1_800_000_000_000;

/**
 * A valid form that the cases change field by field. It already sits on two limits: spaces around
 * the percentage are accepted, and it runs for exactly 31 days.
 */
const form: PromotionForm = {
  name: "Eid sale",
  percentOff: " 15 ",
  startsAt: NOW - 1,
  endsAt: NOW - 1 + 31 * DAY_MS,
  productIds: ["p1"],
};

/**
 * Requires the exact English text, but of the Bengali one only that it contains a Bengali
 * character.
 */
const says = (en: string) => ({ en, bn: expect.stringMatching(/[\u0980-\u09ff]/) });

const DAYS = says("A promotion can run for at most 31 days.");
const PERCENT = says("Discount must be a whole number from 5 to 90%.");

// Each case holds the changed fields and the complete set of errors. Some break two rules and fix
// which message wins: a promotion from 1 to NOW is far longer than 31 days, yet only its end is
// reported. Errors of different fields appear together, as the last case shows.
it.each<[Partial<PromotionForm>, object]>([
  [{}, {}],
  [{ name: "x".repeat(60), percentOff: "90" }, {}],
  [{ name: " " }, { name: says("Give the promotion a name, e.g. “Eid sale”.") }],
  [{ name: "x".repeat(61) }, { name: says("Keep the name under 60 characters.") }],
  [
    { name: "Pay 01711000011" },
    {
      name: expect.objectContaining({
        en: expect.stringMatching(/^Take the phone number out of the text/),
      }),
    },
  ],
  [{ percentOff: "4" }, { percentOff: PERCENT }],
  [{ percentOff: "91" }, { percentOff: PERCENT }],
  [{ percentOff: "12.5" }, { percentOff: PERCENT }],
  [{ startsAt: 0 }, { dates: says("Choose when it starts and ends.") }],
  [{ endsAt: NOW - 1 }, { dates: says("The end must be after the start.") }],
  [{ startsAt: 1, endsAt: NOW }, { dates: says("The end must be in the future.") }],
  [{ endsAt: form.endsAt + 1 }, { dates: DAYS }],
  [
    { productIds: [], name: "" },
    { name: expect.any(Object), products: says("Choose at least one product.") },
  ],
])("a promotion with %j answers %j", (changes, errors) => {
  // Compares the whole object, so an unexpected extra error fails the case too.
  expect(validatePromotion({ ...form, ...changes }, NOW)).toEqual(errors);
});

it("knows where a promotion stands", () => {
  // The start belongs to the promotion and the end doesn't: 9 is scheduled, 10 is running and 20
  // has ended.
  const promotion = { cancelled: false, startsAt: 10, endsAt: 20 };
  const states = [9, 10, 20].map((now) => promotionState(promotion, now));
  expect(states).toEqual(["scheduled", "running", "ended"]);
  // At 15 it would be running, so this shows that cancelling outweighs the dates.
  expect(promotionState({ ...promotion, cancelled: true }, 15)).toBe("cancelled");
});
