/*
 * Drives the customer page as the signed-in owner against the test backend, from the look-up link
 * to saved tags, notes and wallet money. The accounts are created once, before the tests, while
 * the documents of the customer "mina" are written again before each one. The tests open a page
 * with open(), click with press() and read the figures at the top with tile().
 */
import { cleanup, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { Link, Route, Routes } from "react-router";
import { afterEach, beforeEach, expect, test } from "vitest";
import { openDesk } from "../../../../backend/testing/staff";
import { consolePaths } from "../../../base/paths";
import { auth } from "../../../platform/handles";
import { OWNER_EMAILS } from "../../../platform/settings";
import { AdminCustomerPage } from "./AdminCustomerPage";

const [email = ""] = OWNER_EMAILS;
// The wallet form is shown to a master admin alone, so the tests sign in with an owner's address.
// The uid "mina" has to match the buyerId and the document ids below.
await backend.accounts.create({ uid: "owner", email, password: "secret", emailVerified: true });
await backend.accounts.create({ uid: "mina", email: "mina@example.com", name: "Mina Rahman" });
await signInWithEmailAndPassword(auth, email, "secret");

/**
 * The changes are spread last, so that they win over the defaults.
 */
const order = (itemTitle: string, totalBdt: number, changes = {}) => ({
  kind: "shop",
  status: "awaiting_bkash_confirmation",
  buyerId: "mina",
  itemTitle,
  totalBdt,
  buyerPhone: "01711000001",
  channel: "website",
  createdAt: 1_000,
  ...changes,
});

// Kettle and Lamp belong to Mina's account. Pen was bought under "chat_1" and shares just the
// phone number with her.
beforeEach(() =>
  backend.documents.setAll([
    ["v4Users/mina", { fullName: "Mina Rahman", phone: "01711000001" }],
    ["v4Wallets/mina", { liteBdt: 500, balanceBdt: 0 }],
    ["v4Orders/kettle", order("Kettle", 1_000, { walletAppliedBdt: 300, source: "staff" })],
    ["v4Orders/lamp", order("Lamp", 700, { paymentMethod: "cod" })],
    ["v4Orders/pen", order("Pen", 900, { buyerId: "chat_1", kind: "proxy", channel: "web" })],
  ]),
);
afterEach(cleanup);

/**
 * An empty key gives no customer path, and the test starts at the link. Its phone number is
 * written with a dash and a space, so the look-up must reduce it to digits.
 */
const open = (key: string) =>
  openDesk(
    "marketplace",
    <Routes>
      <Route path={consolePaths.customer(":key")} element={<AdminCustomerPage />} />
      <Route
        path="/"
        element={
          <Link to={consolePaths.customer("lookup")} state={{ phone: "01711-000 001" }}>
            Look up
          </Link>
        }
      />
    </Routes>,
    key && consolePaths.customer(key),
  );

/**
 * Looks for the button at once and fails if it isn't there yet, so wait for the page first.
 */
const press = (name: string | RegExp) => userEvent.click(screen.getByRole("button", { name }));
/**
 * The label can occur more than once, as "Zem Wallet" does in the tile and in the wallet card.
 * This takes the first one whose parent holds more text than the label, and the tiles come first
 * on the page.
 */
const tile = (label: string) =>
  screen
    .getAllByText(label)
    .map((its) => its.parentElement?.textContent)
    .find((text) => text !== label);

test("a phone number opens one person, with what they still have to send", async () => {
  open("");
  await userEvent.click(await screen.findByRole("link", { name: "Look up" }));
  await screen.findByRole("heading", { name: "Mina Rahman" });
  // The third order is Pen, found through the phone number.
  expect(screen.getByText(/3 orders from every channel, 0 chats and 0 quotations/)).toBeDefined();
  // Kettle lacks 1,000 - 300 from the wallet = 700, and Pen 900: two orders and ৳1,600. Lamp is
  // paid on delivery and doesn't count.
  expect(tile("Waiting payment")).toBe("Waiting payment2৳1,600");
  // Pen's channel is "web", which gets a label. Kettle came by "website", so its source "staff" is
  // shown instead.
  expect(screen.getByText(/via Website chat/)).toBeDefined();
  expect(screen.getByText(/staff$/)).toBeDefined();
});

test("money is given in two steps, and never more taken than there is", async () => {
  open("mina");
  const amount = await screen.findByLabelText("Amount in taka");
  const reason = screen.getByLabelText("Reason");
  await userEvent.type(amount, "-600");
  await userEvent.type(reason, "A slip");
  // 500 - 600 is below zero. The reason is long enough by now, so the balance alone keeps the
  // button disabled.
  expect(screen.getByText("Zem Lite has only ৳500.")).toBeDefined();
  expect(screen.getByRole<HTMLButtonElement>("button", { name: "Review" }).disabled).toBe(true);

  await userEvent.clear(amount);
  await userEvent.type(amount, "1,000");
  await press("Review");
  // One more character closes the confirm step. If it stayed open, there would be no Review button
  // for the next press.
  await userEvent.type(reason, "!");
  await press("Review");
  expect(screen.getByText("mina@example.com")).toBeDefined();
  await press("Confirm add ৳1,000 Zem Lite");
  await screen.findByText("Done. Zem Lite is now ৳1,500.");
  // The tile changes when the page has loaded the customer again, which comes after the message.
  await waitFor(() => expect(tile("Zem Wallet")).toContain("৳1,500"));
  expect(screen.getByText(/A slip!/)).toBeDefined();
});

test("tags and notes are saved for the team, and warn it", async () => {
  open("mina");
  await screen.findByRole("heading", { name: "Mina Rahman" });
  await press("Do not serve");
  await userEvent.type(screen.getByLabelText("Staff notes"), "Sent back three parcels");
  await press("Save");
  expect((await screen.findByRole("alert")).textContent).toContain("marked “Do not serve”");
  expect(screen.getByText("Sent back three parcels")).toBeDefined();
  expect(screen.getByLabelText<HTMLTextAreaElement>("Staff notes").value).toBe("");
});

test("a note leaves the tags that a colleague has just changed, and a tag the others", async () => {
  open("mina");
  await screen.findByRole("heading", { name: "Mina Rahman" });
  // Reads the stored tags and not those on the screen.
  const tags = () => backend.store.get("v4CustomerStaffNotes/mina")?.tags;
  const mark = (...names: string[]) =>
    backend.documents.setAll([["v4CustomerStaffNotes/mina", { tags: names }]]);
  // Written behind the back of the open page, as a colleague would do it.
  mark("Do not serve");
  await userEvent.type(screen.getByLabelText("Staff notes"), "Asked for the gift wrap");
  await press("Save");
  await screen.findByText("Asked for the gift wrap");
  // Just the note was sent, so the stored tags stay.
  expect(tags()).toEqual(["Do not serve"]);

  // The page knows of "Do not serve" when VIP is pressed, and "Risky" is stored after that. Saving
  // must add VIP without dropping "Risky", which the page has never seen.
  await press("VIP");
  mark("Do not serve", "Risky");
  await press("Save");
  await waitFor(() => expect(tags()).toEqual(["Do not serve", "Risky", "VIP"]));
});

test("what is typed about one customer doesn't reach the next one at the same address", async () => {
  // Gives the second phone number something to show: a number without any records ends in an
  // alert, as the last test checks.
  backend.documents.setAll([
    ["v4Orders/cup", order("Cup", 400, { buyerId: "chat_2", buyerPhone: "01711000002" })],
  ]);
  open("mina");
  await userEvent.type(await screen.findByLabelText("Staff notes"), "Sends fakes back");
  await press("Influencer");
  // Takes the page away with the note and the tag still unsaved, which leaves their drafts behind
  // under Mina's key.
  cleanup();
  open("phone:01711000002");
  expect((await screen.findByLabelText<HTMLTextAreaElement>("Staff notes")).value).toBe("");
  expect(screen.getByRole("button", { name: "Influencer" }).ariaPressed).toBe("false");
});

test("somebody who has never come says so", async () => {
  open("phone:01999999999");
  expect((await screen.findByRole("alert")).textContent).toContain("no order, chat or quotation");
  expect(screen.getByRole("link", { name: "← Back to customers" })).toBeDefined();
});
