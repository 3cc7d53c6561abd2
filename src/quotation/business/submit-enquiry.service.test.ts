import type * as Firestore from "firebase/firestore";
import { expect, test, vi } from "vitest";
import { EMPTY_ENQUIRY } from "./enquiry-form";
import { submitBusinessEnquiry } from "./submit-enquiry";

const connection = vi.hoisted(() => ({ losesAnswers: false }));

vi.mock("firebase/firestore", async (importOriginal) => {
  const sdk = await importOriginal<typeof Firestore>();
  const runTransaction: typeof sdk.runTransaction = async (...work) => {
    const answer = await sdk.runTransaction(...work);
    if (connection.losesAnswers) throw new Error("The connection broke.");
    return answer;
  };
  return { ...sdk, runTransaction };
});

const enquiry = {
  ...EMPTY_ENQUIRY,
  ...{ company: "Meghna Tools", name: "Mina", products: "Drills", phone: "01711000001" },
};
const arrived = () => backend.store.find({ collection: "consultRequests" }).length;

test("an enquiry whose answer was lost is there once, though it is sent again", async () => {
  connection.losesAnswers = true;
  expect(await submitBusinessEnquiry(enquiry)).toMatchObject({ ok: false });
  expect(arrived()).toBe(1);

  connection.losesAnswers = false;
  expect(await submitBusinessEnquiry(enquiry)).toMatchObject({ ok: true });
  expect(arrived()).toBe(1);
  expect(await submitBusinessEnquiry(enquiry)).toMatchObject({ ok: true });
  expect(arrived()).toBe(2);
});
