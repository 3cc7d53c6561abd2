/*
 * Runs the seller's, members' and staff's parts of a lot page against a test back end, with real
 * sign-ins and live data. Every test starts from the same freshly written open lot, "camera", and
 * signs in as the member it needs before opening the page. What the page shows arrives
 * asynchronously, so the tests wait for texts after each change before they go on.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test } from "vitest";
import { openLot } from "../../../backend/testing/auction";
import { auth } from "../../platform/handles";
import { useAuctionListing, useV4ListingBids } from "../live-lots";
import { placeAuctionBid } from "../place-bid";
import { LotQuestionsSection } from "./LotQuestionsSection";
import { LotWatchButton } from "./LotWatchButton";
import { SellerToolsPanel } from "./SellerToolsPanel";
import { StaffCancelPanel } from "./StaffCancelPanel";

// The accounts are created once for all tests; only the lot is written again before each one.
for (const uid of ["tanvir", "mina", "rafi"]) {
  await backend.accounts.create({ uid, email: `${uid}@example.com`, password: "secret" });
}
const signInAs = (uid: string) => signInWithEmailAndPassword(auth, `${uid}@example.com`, "secret");

// Overwrites the lot, so the price and bidder that an earlier test left on it don't carry over.
beforeEach(() => backend.store.write((batch) => batch.set("v4AuctionListings/camera", openLot())));
// The page is unmounted before the sign-out, so that its components don't react to the change of
// user.
afterEach(async () => {
  cleanup();
  await signOut(auth);
});

/**
 * Stands in for the lot page. The userId prop only decides what is shown; the back end goes by the
 * signed-in account, so a test must keep the two in step.
 */
function Sections({ userId }: { userId: string | null }) {
  const { value: lot } = useAuctionListing("camera");
  const bids = useV4ListingBids("camera");
  // Nothing is rendered until the lot has loaded, so the first query after opening has to wait.
  if (!lot) return null;
  const isSeller = userId === lot.sellerId;
  return (
    <>
      <LotWatchButton lot={lot} />
      <LotQuestionsSection lot={lot} userId={userId} isSeller={isSeller} isOpen />
      {isSeller && <SellerToolsPanel lot={lot} bids={bids.rows} />}
      <StaffCancelPanel lot={lot} />
    </>
  );
}

/**
 * The router wrapper is needed because the sections contain links.
 */
const open = (userId: string | null) =>
  render(<Sections userId={userId} />, { wrapper: MemoryRouter });

// The lot belongs to the member who signs in last; the other two bid first, since each bid is
// placed as whoever is signed in.
test("a seller sees each bidder once, and takes one out of the bidding", async () => {
  await signInAs("mina");
  await placeAuctionBid("camera", 2_000);
  await signInAs("rafi");
  await placeAuctionBid("camera", 5_000);
  await signInAs("tanvir");
  open("tanvir");
  // Compares the whole list, so an extra row, a missing one or a wrong order fails too.
  const seesBidders = (...rows: string[]) =>
    waitFor(() =>
      expect(
        screen.getAllByText(/^Bidder /).map(({ parentElement }) => parentElement?.textContent),
      ).toEqual(rows),
    );
  // The leader's maximum of ৳5,000 stays hidden: the row shows ৳2,050, one step of ৳50 above the
  // rival's ৳2,000.
  await seesBidders(
    "Bidder RA***FIhighest bid ৳2,050 · leading",
    "Bidder MI***NAhighest bid ৳2,000",
  );
  // The seller can't put a question to themselves.
  expect(screen.queryByLabelText("Ask the seller a question")).toBeNull();

  // The first button belongs to the top row, which is the leading bidder.
  await userEvent.click(screen.getAllByRole("button", { name: "Cancel bids" })[0] as HTMLElement);
  // The option stays selected for the next bidder.
  await userEvent.click(screen.getByLabelText("also block"));
  // The box starts ticked, so the single click above has switched blocking off for this
  // cancellation.
  await userEvent.click(screen.getByRole("button", { name: "Yes, cancel their bids" }));
  expect(await screen.findByText(/^Bids cancelled/)).toBeDefined();
  // With the rival gone, the remaining bidder leads, and the price falls from ৳2,000 to ৳1,000
  // because nobody is pushing it up.
  await seesBidders("Bidder MI***NAhighest bid ৳1,000 · leading");
  // The bids were cancelled without a block, so no block may be stored for this seller and bidder.
  expect(backend.store.get("v4AuctionBlocks/tanvir__rafi")).toBeNull();
  await userEvent.click(screen.getByRole("button", { name: "Cancel bids" }));
  expect(screen.getByLabelText<HTMLInputElement>("also block").checked).toBe(false);
  await userEvent.click(screen.getByRole("button", { name: "Keep" }));
  await userEvent.click(screen.getByRole("button", { name: "Block" }));
  expect(await screen.findByText("Bidder blocked from your lots.")).toBeDefined();
});

// The page is unmounted and opened again under another account within one test, to show that the
// list of watched lots held by the page doesn't outlive the change of member.
test("a member watches a lot; the watch list is not the next member's", async () => {
  await signInAs("mina");
  const { unmount } = open("mina");
  await userEvent.click(await screen.findByRole("button", { name: "Watch" }));
  expect(await screen.findByRole("button", { name: "Watching", pressed: true })).toBeDefined();
  expect(await screen.findByText("1 watching")).toBeDefined();
  unmount();
  await signInAs("rafi");
  open("rafi");
  expect(await screen.findByRole("button", { name: "Watch", pressed: false })).toBeDefined();
});

test("a visitor is asked to sign in first, and only staff cancel", async () => {
  open(null);
  const link = await screen.findByRole("link", { name: "Sign in" });
  // The return address is encoded with its hash, so that signing in leads back to the questions
  // and not to the top of the lot.
  expect(link.getAttribute("href")).toBe(
    `/sign-in?returnTo=${encodeURIComponent("/rudezizuze/items/camera#lot-questions")}`,
  );
  const staff = within(screen.getByText(/^Zemora staff/).parentElement as HTMLElement);
  const cancel = staff.getByRole<HTMLButtonElement>("button", { name: "Cancel auction" });
  // Spaces at the ends don't count towards the reason's length: " ab " is four characters but
  // still too short. One more letter makes it long enough.
  await userEvent.type(staff.getByRole("textbox"), " ab ");
  expect(cancel.disabled).toBe(true);
  await userEvent.type(staff.getByRole("textbox"), "c");
  await userEvent.click(cancel);
  await userEvent.click(staff.getByRole("button", { name: "Yes, cancel it" }));
  // The panel is rendered for everyone here, and the refusal comes as an answer to the request,
  // shown as an alert inside the panel.
  expect((await staff.findByRole("alert")).textContent).toBe(
    "Could not cancel this lot (staff access required).",
  );
});
