/*
 * Runs the approval form against the test backend, from typed fields to the stored order. A staff
 * account is created and signed in once, while the permissions and the order are written again
 * before each test. The form gets its order as a prop that does not follow the store, which lets
 * tests show what happens when the two disagree. Two tests at the top check the verdict and its
 * wording without rendering.
 */
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { Plain } from "../../../../backend/platform/values";
import { toOrder } from "../../../order/order";
import { auth } from "../../../platform/handles";
import { ALL_MANAGE_PERMISSIONS } from "../../../staff/rules";
import { PaymentApproveBox } from "./PaymentApproveBox";
import { paymentVerdict, paymentVerdictText } from "./payment-verdict-text";

const email = "sadia@example.com";
// The account must exist before the sign-in on the next line, so both are awaited before any test
// runs.
await backend.accounts.create({ uid: "sadia", email, password: "secret", emailVerified: true });
await signInWithEmailAndPassword(auth, email, "secret");

const ORDER = {
  kind: "shop",
  status: "awaiting_bkash_confirmation",
  buyerId: "mina",
  totalBdt: 4_500,
};

const set = (path: string, data: Plain) => backend.store.write((batch) => batch.set(path, data));
const stored = (id = "kettle") => backend.store.get(`v4Orders/${id}`);

// Tests leave the order confirmed or cancelled; writing it anew gives the next one an unpaid order
// again.
beforeEach(() => {
  set("adminUsers/sadia", { status: "active", permissions: ALL_MANAGE_PERMISSIONS });
  set("v4Orders/kettle", ORDER);
});
// A form left on the page would make the queries by label and role find two matches and throw.
afterEach(cleanup);

/**
 * Writes the same fields to the store and to the prop, so the form and the backend agree at the
 * start.
 */
function open(fields: Plain = {}) {
  const onDone = vi.fn();
  set("v4Orders/kettle", { ...ORDER, ...fields });
  render(<PaymentApproveBox order={toOrder("kettle", { ...ORDER, ...fields })} onDone={onDone} />);
  return onDone;
}

const amount = () => screen.getByLabelText<HTMLInputElement>("Amount received in taka");
const approve = () => screen.getByRole<HTMLButtonElement>("button", { name: "Approve payment" });
/**
 * Works while the checkbox is on the page, that is, as long as the amount is not the one from the
 * payment's text message.
 */
const tickSeen = () => userEvent.click(screen.getByRole("checkbox"));
const typeTrxId = () => userEvent.type(screen.getByLabelText(/transaction ID/), "9AF3XYZ123");

// A difference of one Taka either way still counts as exact; two Taka make it over or short. Zero
// is treated like no amount at all.
test.each([
  [4_501, "exact"],
  [4_502, "over"],
  [4_499, "exact"],
  [4_498, "short"],
  [0, "unknown"],
  [null, "unknown"],
])("%s for ৳4,500 is %s", (received, verdict) => {
  expect(paymentVerdict(4_500, received)).toBe(verdict);
});

test("the verdict names the difference", () => {
  expect(paymentVerdictText(4_500, 4_400)).toBe("৳4,400 received — ৳100 SHORT of the ৳4,500 due");
  expect(paymentVerdictText(4_500, null)).toBe(
    "Amount not seen yet — check the account for ৳4,500",
  );
});

test("staff approve what they have seen in the account", async () => {
  const onDone = open();
  await tickSeen();
  // The tick alone is not enough, and neither is the tick with an amount: the transaction ID is
  // the last thing missing.
  expect(approve().disabled).toBe(true);
  await userEvent.type(amount(), "4,500");
  expect(amount().value).toBe("4,500");
  expect(approve().disabled).toBe(true);
  await typeTrxId();
  await userEvent.click(approve());
  await expect
    .poll(() => onDone)
    .toHaveBeenCalledWith("Payment approved. The customer is told and it can be packed.");
  expect(stored()).toMatchObject({ status: "confirmed", paymentApproval: { byEmail: email } });
  // A colleague's page still shows the order as unpaid.
  await userEvent.click(approve());
  // The prop still says unpaid, so the button works a second time, and the answer comes from the
  // stored order, which is already confirmed.
  await expect.poll(() => onDone).toHaveBeenLastCalledWith("Already approved by someone else.");
});

// ৳5,000 against ৳4,500 due leaves ৳500, which the closing sentence must name.
test("staff read where the rest waits when too much has come", async () => {
  const onDone = open();
  await tickSeen();
  await typeTrxId();
  await userEvent.type(amount(), "5000");
  await userEvent.click(approve());
  await expect
    .poll(() => onDone)
    .toHaveBeenCalledWith(expect.stringMatching(/৳500 too much came.*“refunds due”/));
});

test("a short amount needs a choice and a reason", async () => {
  open();
  await tickSeen();
  await typeTrxId();
  await userEvent.type(amount(), "4000");
  await userEvent.click(screen.getByRole("radio", { name: "The rest is still due" }));
  const reason = screen.getByLabelText("Reason for accepting a short payment");
  await userEvent.type(reason, "ok");
  // Two letters are too short for a reason. The next typing adds to them, making "ok, COD".
  expect(approve().disabled).toBe(true);
  await userEvent.type(reason, ", COD");
  await userEvent.click(approve());
  // ৳4,500 less the ৳4,000 received stays due although the order is confirmed.
  await expect.poll(stored).toMatchObject({ status: "confirmed", dueBdt: 500 });
});

// The order alone costs ৳4,500, but the payment covers two orders. A comparison with this order's
// own total would call ৳9,000 too much.
test("what the message says is filled in, and compared with all that it pays for", () => {
  const paymentCheck = {
    status: "ready",
    verdict: "exact",
    expectedBdt: 9_000,
    receivedBdt: 9_000,
    method: "rocket",
    trxId: "9AF3XYZ123",
    orderIds: ["kettle", "lamp"],
  };
  open({ paymentCheck });
  expect(amount().value).toBe("9000");
  expect(screen.getByText(/^Rocket SMS arrived · 9AF3XYZ123/)).toBeDefined();
  expect(screen.getByRole("status").textContent).toContain("matches the ৳9,000 due");
});

test("a refusal leaves all as it was typed", async () => {
  open();
  // Changes the store after rendering, so the form still offers an approval that the backend must
  // refuse.
  set("v4Orders/kettle", { ...ORDER, status: "cancelled" });
  await tickSeen();
  await typeTrxId();
  await userEvent.type(amount(), "4500");
  await userEvent.click(approve());
  expect((await screen.findByRole("alert")).textContent).toContain("not waiting for a payment");
  expect(amount().value).toBe("4500");
});
