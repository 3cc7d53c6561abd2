/*
 * Drives the whole finance page as a signed-in seller, with only the CSV download replaced by a
 * mock. The first test follows three orders through the balances, the filters, the file and a
 * payout. The second enters a Japanese account, saves it and then cancels a change. Both begin
 * with open, which signs in and renders the page.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test, vi } from "vitest";
import type { Plain } from "../../../backend/platform/values";
import { downloadCsv } from "../../lib/download";
import { auth } from "../../platform/handles";
import { SellerFinancePage } from "./SellerFinancePage";

// Vitest moves this call above the imports, so the page gets the mock too. The test can then read
// the file name and text from the recorded call.
vi.mock("../../lib/download", () => ({ downloadCsv: vi.fn() }));

await backend.accounts.create({ uid: "tanvir", email: "tanvir@example.com", password: "secret" });
// Takes the page of the last test away, so that text queries don't find a second copy of it.
afterEach(cleanup);

/**
 * The month counts from 0, as in Date.UTC, so 1 means 5 February 2027. The extra fields are spread
 * last and so override the defaults.
 */
const order = (id: string, month: number, more: Plain = {}): [string, Plain] => [
  `v4Orders/${id}`,
  {
    kind: "shop",
    status: "delivered",
    sellerId: "tanvir",
    buyerId: "mina",
    itemTitle: id,
    quantity: 1,
    totalBdt: 1_000,
    zemoraFeeBdt: 100,
    sellerPayoutBdt: 900,
    createdAt: Date.UTC(2027, month, 5),
    ...more,
  },
];

async function open() {
  await signInWithEmailAndPassword(auth, "tanvir@example.com", "secret");
  render(<SellerFinancePage />, {
    wrapper: ({ children }) => (
      <MemoryRouter initialEntries={["/seller/finance"]}>{children}</MemoryRouter>
    ),
  });
}
/**
 * Limits a search to the card with this label, because the same amount may stand elsewhere on the
 * page.
 */
const cardOf = (label: string) =>
  within(screen.getByText(label, { selector: "li p" }).closest("li") as HTMLElement);

test("a seller sees where the money stands, and takes a month of it as a file", async () => {
  backend.documents.setAll([
    ["v4Users/tanvir", { isSellerApproved: true }],
    order("lamp", 0),
    order("cup", 1, { payChoice: "cod" }),
    order("fan", 1, { status: "cancelled" }),
  ]);
  await open();
  // The lamp brings 900. The cup was paid for in cash, so the seller already has that money and
  // owes its fee of 100, which leaves 900 - 100 = 800. The cancelled fan adds nothing.
  await waitFor(() => expect(cardOf("Ready for payout").getByText("৳800")).toBeDefined());
  // All three orders are counted, but only the lamp and the cup make up the sums: 2 × 1,000, 2 ×
  // 100 and 2 × 900.
  expect(
    screen.getByText("3 orders · sales ৳2,000 · commission ৳200 · earnings ৳1,800"),
  ).toBeDefined();
  expect(screen.getByText("No payouts yet.")).toBeDefined();

  await userEvent.selectOptions(screen.getByLabelText("Month"), "2027-02");
  // The cup and the fan are both from February, so it takes the state filter to leave the cup
  // alone.
  await userEvent.selectOptions(screen.getByLabelText("Status"), "ready");
  await userEvent.click(screen.getByRole("button", { name: "Download CSV" }));
  const [name, text] = vi.mocked(downloadCsv).mock.calls[0] ?? [];
  expect(name).toBe("zemora-statement-2027-02.csv");
  // Exactly two lines are expected, the header and the cup, so an extra line break at the end
  // would fail here.
  expect(text?.split("\r\n")).toEqual([
    expect.stringMatching(/^Date/),
    expect.stringMatching(/,cup,/),
  ]);

  const paid = { orderIds: ["lamp"], orderBdt: [900], amountBdt: 900, createdAt: 5 };
  // Written while the page is open, so it must show the payout without a reload. The lamp's 900 is
  // now paid, which leaves only the cup's fee of 100 owed.
  backend.store.write((batch) => batch.set("v4Payouts/p", { sellerId: "tanvir", ...paid }));
  await waitFor(() => expect(cardOf("You owe Zemora").getByText("৳100")).toBeDefined());
  expect(
    cardOf("Paid out").getByText(/^1 payout received · ৳1,000 more came in cash/),
  ).toBeDefined();
});

test("keeps an account in Japan that a bank there would take", async () => {
  await open();
  const press = (name: string) => userEvent.click(screen.getByRole("button", { name }));
  await userEvent.click(await screen.findByRole("button", { name: "Add bank account in Japan" }));
  await userEvent.click(screen.getByRole("radio", { name: /^Japan Post Bank/ }));
  // Typed in full-width digits on purpose; the saved line below must show them as 10140.
  await userEvent.type(screen.getByLabelText(/Kigo/), "１０１４０");
  await press("Save bank account");
  // Kigo is filled in, so two errors remain, for Bango and the holder's name, and both must appear
  // after one press.
  expect(within(screen.getByRole("alert")).getAllByRole("listitem")).toHaveLength(2);
  await userEvent.type(screen.getByLabelText(/Bango/), "12345671");
  // Half-width kana with a full-width space. The saved line must have full-width kana and an
  // ordinary space, with ﾀ and its separate voicing mark joined into ダ.
  await userEvent.type(screen.getByLabelText(/katakana/), "ﾔﾏﾀﾞ　ﾊﾅ");
  await press("Save bank account");
  expect(await screen.findByText("Saved.")).toBeDefined();
  expect(
    await screen.findByText("ゆうちょ銀行 記号 10140 番号 •••• 671 · ヤマダ ハナ"),
  ).toBeDefined();

  // A cleared field followed by Cancel must leave the saved account as it was, so the ending 671
  // is still there.
  await press("Change");
  await userEvent.clear(screen.getByLabelText(/Bango/));
  await press("Cancel");
  expect(screen.getByText(/•••• 671/)).toBeDefined();
});
