/*
 * Tests the payment box from the customer's side: what to pay and where, reporting, correcting,
 * and what shows when money is found, short or refused. The server call is mocked, and its answer
 * alone doesn't change the props. Tests therefore rerender with new props to play the live data
 * that arrives later, and check both moments.
 */
import { cleanup, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, it, test, vi } from "vitest";
import { CustomsHoldNote } from "../progress/CustomsHoldNote";
import { reportPayment } from "../report-payment";
import { PayReportBox } from "./PayReportBox";

vi.mock("../report-payment", () => ({
  reportPayment: vi.fn(),
  // The tests pass payment as a prop, so empty settings are enough here.
  useOrderPaymentSettings: () => ({ value: null, loading: false, failed: false }),
}));

const bank = {
  bankName: "Padma Bank",
  accountName: "Zemora Trading",
  accountNumber: "1051",
  branch: "Uttara",
};
const payment = { bkashNumber: "01811555010", bank };
/**
 * Two orders asked for as one payment, with nothing reported or received yet; tests override
 * single fields.
 */
const props = {
  orderIds: ["a", "b"],
  amountBdt: 1_530,
  payment,
  receivedBdt: 0,
  hasBegun: false,
  report: null,
  isFound: false,
  missingTrxIds: [],
};
const report = { method: "nagad" as const, trxId: "9AF3XYZ124" };

/**
 * Setup also puts a clipboard stub in place, which lets the first test read back what was copied.
 */
const user = userEvent.setup();
const sendButton = () => screen.getByRole("button", { name: "I've paid" });
const trxField = () => screen.getByLabelText("Transaction ID (TrxID)");

// Testing Library does this by itself only where afterEach is a global. Without it, boxes from
// earlier tests would stay in the document and the role queries would find several matches.
afterEach(cleanup);

// Sets the full-match answer again before each test, because an answer set inside one test would
// otherwise last into the next.
beforeEach(() => {
  vi.mocked(reportPayment).mockResolvedValue({
    ok: true,
    data: { matched: true, autoConfirmed: true, missingBdt: 0 },
  });
});

it("says what to send where, and reports the payment", async () => {
  const onDone = vi.fn();
  render(<PayReportBox {...props} token="link" onDone={onDone} />);
  expect(screen.getByText("Pay ৳1,530")).toBeTruthy();
  expect(screen.getAllByRole("listitem").map((row) => row.textContent)).toEqual([
    "bKash or Nagad (Send Money)01811555010Copy",
    "Bank transfer1051CopyPadma Bank · Uttara · Zemora Trading",
  ]);
  await user.click(screen.getByRole("button", { name: "Copy the amount" }));
  // The copied amount has no currency sign or comma, unlike the ৳1,530 on the screen.
  expect(await navigator.clipboard.readText()).toBe("1530");

  // Five characters keep the button disabled; the sixth enables it. The ID is sent in capitals
  // although it was typed in small letters.
  await user.type(trxField(), "9af3x");
  expect(sendButton()).toHaveProperty("disabled", true);
  await user.type(trxField(), "y");
  await user.click(screen.getByLabelText("Nagad"));
  await user.click(sendButton());
  expect(reportPayment).toHaveBeenCalledWith({
    orderIds: ["a", "b"],
    isExtra: undefined,
    token: "link",
    phone: undefined,
    method: "nagad",
    trxId: "9AF3XY",
    sender: "",
  });
  // The props haven't changed here, so this text comes from the answer of the report itself.
  expect((await screen.findByRole("status")).textContent).toContain("We found your payment");
  expect(onDone).toHaveBeenCalled();
});

// The answer says 530 is missing, so the box keeps asking for money instead of showing a payment
// being checked. The new props then split the 1,530 into 1,000 received and 530 due.
it("leads whoever has sent too little back to what is still missing", async () => {
  const data = { matched: true, autoConfirmed: false, missingBdt: 530 };
  vi.mocked(reportPayment).mockResolvedValue({ ok: true, data });
  const { rerender } = render(<PayReportBox {...props} />);
  await user.type(trxField(), "9af3xyz");
  await user.click(sendButton());
  rerender(<PayReportBox {...props} amountBdt={530} receivedBdt={1_000} />);
  const answer = await screen.findByText("We found ৳1,000. ৳530 is still missing.");
  await waitFor(() => expect(document.activeElement?.contains(answer)).toBe(true));
  // The body contains the answer too, so the check above would pass with nothing focused; this one
  // rules that out.
  expect(document.activeElement).not.toBe(document.body);
});

it("begins with the way to pay that was chosen at the checkout", () => {
  render(<PayReportBox {...props} chosen="bank" />);
  expect(screen.getAllByRole("listitem")[0]?.textContent).toMatch(/^Bank transfer/);
  expect(screen.getByLabelText("Bank")).toHaveProperty("checked", true);
});

// The thanks show only while the ID that was sent equals the one in the report. The sent one must
// be normalized for that, or "9af3 xyz124" would not match 9AF3XYZ124 once the live data arrives.
it("thanks also for an ID that was typed with a space", async () => {
  const data = { matched: false, autoConfirmed: false, missingBdt: 0 };
  vi.mocked(reportPayment).mockResolvedValue({ ok: true, data });
  const { rerender } = render(<PayReportBox {...props} />);
  await user.type(trxField(), "9af3 xyz124");
  await user.click(sendButton());
  await screen.findByText(/^Thank you!/);
  rerender(<PayReportBox {...props} report={report} />);
  expect(screen.getByRole("status").textContent).toMatch(/^Thank you!/);
});

it("takes a payment for an order that can be paid only later", async () => {
  const { rerender } = render(<PayReportBox {...props} />);
  await user.type(trxField(), "9AF3XYZ123");
  await user.click(sendButton());
  await screen.findByRole("status");
  rerender(<PayReportBox {...props} report={{ method: "bkash", trxId: "9AF3XYZ123" }} isFound />);
  expect(screen.getByRole("status").textContent).toContain("We found your payment");

  // The answer for the first orders must not carry over when the same box is given another order:
  // the form is back and empty.
  rerender(<PayReportBox {...props} orderIds={["c"]} />);
  expect(trxField()).toHaveProperty("value", "");
});

it("keeps what was typed when the report is refused", async () => {
  const reason = "This transaction ID was already used for another order.";
  vi.mocked(reportPayment).mockResolvedValue({ ok: false, reason, code: "already-exists" });
  render(<PayReportBox {...props} />);
  await user.type(trxField(), "9AF3XYZ123");
  await user.click(sendButton());
  expect((await screen.findByRole("alert")).textContent).toBe(reason);
  // The button is usable again after a refusal, so the customer can correct the ID and resend it.
  await waitFor(() => expect(sendButton()).toHaveProperty("disabled", false));
  expect(trxField()).toHaveProperty("value", "9AF3XYZ123");
});

// Without an account number the whole bank entry has to go, so the test looks for the bank's name.
test.each([
  ["a number that only fills the field", { ...payment, bkashNumber: "01700000000" }, "01700000000"],
  ["an account without a number", { ...payment, bank: { ...bank, accountNumber: "" } }, "Padma"],
])("shows no customer %s", (_what, details, hidden) => {
  render(<PayReportBox {...props} payment={details} />);
  expect(document.body.textContent).not.toContain(hidden);
});

it("tells which payment is being checked, and lets it be corrected", async () => {
  const data = { matched: false, autoConfirmed: false, missingBdt: 0 };
  vi.mocked(reportPayment).mockResolvedValue({ ok: true, data });
  const { rerender } = render(<PayReportBox {...props} report={report} />);
  expect(screen.getByText("We are checking 9AF3XYZ124, ৳1,530")).toBeTruthy();
  expect(document.body.textContent).not.toMatch(/Pay ৳|Send exactly/);

  await user.click(screen.getByRole("button", { name: "Change transaction ID" }));
  expect(screen.getByLabelText("Nagad")).toHaveProperty("checked", true);
  // Swaps the last character, turning 9AF3XYZ124 into 9AF3XYZ123.
  await user.type(trxField(), "{Backspace}3");
  await user.click(screen.getByRole("button", { name: "Save" }));
  // The report prop still holds the old ID; the corrected one shows because the answer runs ahead
  // of the props.
  expect(await screen.findByText("We are checking 9AF3XYZ123, ৳1,530")).toBeTruthy();

  // Changed props end that lead, so the reported ID counts again. Once it is found, no button for
  // changing it may remain.
  rerender(<PayReportBox {...props} report={report} isFound />);
  expect(screen.getByRole("status").textContent).toContain("We found your payment");
  expect(screen.queryByRole("button")).toBeNull();
});

// The form stays on the page after a part payment, so its field has to be emptied for the next ID.
// Then 1,400 received and 130 due make up the 1,530, and the ID that wasn't found is named.
it("asks for the rest when too little has come", async () => {
  const data = { matched: true, autoConfirmed: false, missingBdt: 130 };
  vi.mocked(reportPayment).mockResolvedValue({ ok: true, data });
  const { rerender } = render(<PayReportBox {...props} />);
  await user.type(trxField(), "9AF3XYZ123");
  await user.click(sendButton());
  await waitFor(() => expect(trxField()).toHaveProperty("value", ""));

  rerender(
    <PayReportBox {...props} amountBdt={130} receivedBdt={1_400} missingTrxIds={["8KQ2M71LXA"]} />,
  );
  expect(screen.getByRole("status").textContent).toBe("We found ৳1,400. ৳130 is still missing.");
  expect(screen.getByText("Pay ৳130")).toBeTruthy();
  expect(screen.getByText(/^We haven't found 8KQ2M71LXA yet/)).toBeTruthy();
});

// One item and several items need different wording.
test.each([
  [1, "may apply to this item."],
  [3, "may apply to these items."],
])("customs hold %i back", (count, text) => {
  render(<CustomsHoldNote count={count} />);
  expect(screen.getByRole("status").textContent).toContain(text);
});
