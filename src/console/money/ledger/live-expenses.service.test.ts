/*
 * Tests that an expense can be added again after its answer was lost, without being counted twice
 * or displacing another one.
 */
import { expect, test, vi } from "vitest";
import { connection } from "../../../../backend/testing/network-faults";
import { signInOwner } from "../../../../backend/testing/staff";
import { addExpense } from "./live-expenses";

// Vitest moves this call above the imports, so the factory has to import its helper itself.
vi.mock("../../../platform/transaction", async (importOriginal) =>
  (await import("../../../../backend/testing/network-faults")).dropResponses(importOriginal),
);

await signInOwner();

const expense = (category: string) => ({ month: "2027-01", category, amountBdt: 500, note: "" });
const added = () =>
  backend.store.find({ collection: "taliExpenses" }).map(({ data }) => data.category);

test("an expense whose answer was lost counts once, and gives way to no other", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  connection.dropsResponses = true;
  // The owner sees a failure, although the expense has been stored.
  expect(await addExpense(expense("Ads"))).toMatchObject({ ok: false });
  connection.dropsResponses = false;
  expect(await addExpense(expense("Rent"))).toMatchObject({ ok: true });
  // The same expense again succeeds, yet the list below has "Ads" once.
  expect(await addExpense(expense("Ads"))).toMatchObject({ ok: true });
  expect(added().sort()).toEqual(["Ads", "Rent"]);
});
