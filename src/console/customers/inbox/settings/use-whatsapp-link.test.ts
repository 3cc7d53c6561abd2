/*
 * Checks which window messages count as an answer from Meta's sign-up, and what is read from them.
 */
import { expect, test } from "vitest";
import { readSignUp } from "./use-whatsapp-link";

const META = "https://www.facebook.com";
const FINISHED = {
  type: "WA_EMBEDDED_SIGNUP",
  event: "FINISH",
  data: { waba_id: "12", phone_number_id: "34" },
};
const ACCOUNT = { wabaId: "12", phoneNumberId: "34", isCancelled: false };

// The last three origins must fail although the data is right: two merely contain Meta's host
// name, and "null" is what browsers send for opaque origins.
test.each([
  [META, FINISHED, ACCOUNT],
  ["https://facebook.com", JSON.stringify(FINISHED), ACCOUNT],
  [META, { ...FINISHED, event: "CANCEL" }, { wabaId: "", phoneNumberId: "", isCancelled: true }],
  [META, { ...FINISHED, type: "other" }, null],
  [META, "not JSON", null],
  ["https://facebook.com.example", FINISHED, null],
  ["https://notfacebook.com", FINISHED, null],
  ["null", FINISHED, null],
])("a window of %s that posts %j tells %j", (origin, data, told) => {
  expect(readSignUp({ origin, data })).toEqual(told);
});
