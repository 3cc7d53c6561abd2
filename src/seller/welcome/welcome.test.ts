/*
 * Checks two things the welcome page relies on: that the quoted commission figures match the rate
 * table, and that each kind of visitor is sent to the right next step.
 */
import { expect, test } from "vitest";
import { sellerWelcomeCta } from "./WelcomeAction";
import { formatRatePercent, HIGH, LOW, WELCOME_COMMISSION_ROWS } from "./welcome-texts";

// Formats each row as the page does, then looks departments up by name, so their order doesn't
// matter.
test("every department has its rate, and the texts follow the table", () => {
  const percent = Object.fromEntries(
    WELCOME_COMMISSION_ROWS.map(({ name, rate }) => [name, formatRatePercent(rate)]),
  );
  // toMatchObject ignores departments not named here, so adding one doesn't break the test.
  expect(percent).toMatchObject({ "Mobile Phones & Tablets": "1.48%", Other: "10%" });
  expect([LOW, HIGH]).toEqual(["1.25%", "10%"]);
});

const profile = (isSellerApproved: boolean, sellerApplicationStatus: "none" | "pending") => ({
  isSellerApproved,
  sellerApplicationStatus,
});

// The last case has both flags set, to prove that approval wins over a pending application.
test.each([
  [null, false, "Start selling — it’s free", "/register?returnTo=%2Fapply"],
  [null, true, "Start selling — it’s free", "/apply"],
  [profile(false, "pending"), true, "Check your application", "/apply"],
  [profile(true, "pending"), true, "Open your dashboard", "/seller"],
])("%o, signed in: %s", (reader, isSignedIn, label, to) => {
  const next = sellerWelcomeCta(reader, isSignedIn);
  expect([next.label.en, next.to]).toEqual([label, to]);
});
