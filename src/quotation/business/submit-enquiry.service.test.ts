/*
 * Checks that repeating an enquiry after a lost answer doesn't store it twice. The transaction
 * module is replaced by one that can drop responses, and the stored documents are counted after
 * each attempt.
 */
import { expect, test, vi } from "vitest";
import { connection } from "../../../backend/testing/network-faults";
import { EMPTY_ENQUIRY } from "./enquiry-form";
import { submitBusinessEnquiry } from "./submit-enquiry";

// Vitest moves this call above the imports, so the helper is loaded inside the factory.
vi.mock("../../platform/transaction", async (importOriginal) =>
  (await import("../../../backend/testing/network-faults")).dropResponses(importOriginal),
);

const enquiry = {
  ...EMPTY_ENQUIRY,
  company: "Meghna Tools",
  name: "Mina",
  products: "Drills",
  phone: "01711000001",
};
const arrived = () => backend.store.find({ collection: "consultRequests" }).length;

test("an enquiry whose answer was lost is there once, though it is sent again", async () => {
  connection.dropsResponses = true;
  expect(await submitBusinessEnquiry(enquiry)).toMatchObject({ ok: false });
  // The caller saw a failure although the document was stored.
  expect(arrived()).toBe(1);

  connection.dropsResponses = false;
  expect(await submitBusinessEnquiry(enquiry)).toMatchObject({ ok: true });
  expect(arrived()).toBe(1);
  // After a success, the same content counts as a new enquiry, so a second document is expected.
  expect(await submitBusinessEnquiry(enquiry)).toMatchObject({ ok: true });
  expect(arrived()).toBe(2);
});
