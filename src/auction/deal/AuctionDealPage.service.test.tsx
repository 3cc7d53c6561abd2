/*
 * Exercises the bids list and the deal page together, with a signed-in winner and documents
 * written straight into `backend.store`. Each test opens an address in a memory router, then
 * alternates between acting as the winner and changing the stored order or lot, and expects the
 * mounted page to follow without being opened again. The tests share the order `v4Orders/lamp`,
 * which is written anew before each of them.
 */
import { cleanup, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { MemoryRouter, Route, Routes, useLocation } from "react-router";
import { afterEach, beforeEach, expect, test } from "vitest";
import { Time } from "../../../backend/platform/values";
import { DAY_MS } from "../../lib/time";
import { auth } from "../../platform/handles";
import { AuctionBidsPage } from "../bids/AuctionBidsPage";
import { AuctionDealPage } from "./AuctionDealPage";

// Runs once while the module loads, so the account exists before the first sign-in.
await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });

/**
 * Merges only at the top level: a nested object in `data` replaces the stored one as a whole.
 * Spreading a missing document adds nothing, so the same helper also creates documents.
 */
const set = (path: string, data: object) =>
  backend.store.write((batch) => batch.set(path, { ...backend.store.get(path), ...data }));

/**
 * An unpaid win with empty delivery fields, so a test that changes nothing starts at the details
 * step.
 */
const WIN = {
  kind: "auction",
  itemId: "lamp",
  itemTitle: "Paper lamp",
  sellerId: "tanvir",
  buyerId: "mina",
  buyerName: "",
  buyerPhone: "",
  buyerAddress: "",
  buyerNote: "",
  quantity: 1,
  unitPriceBdt: 5_600,
  subtotalBdt: 5_600,
  totalBdt: 5_600,
  paymentMethod: "bkash",
  status: "awaiting_bkash_confirmation",
};

beforeEach(async () => {
  // Needed before each test, because one of them signs out.
  await signInWithEmailAndPassword(auth, "mina@example.com", "secret");
  backend.store.write((batch) => {
    // The payment deadline is measured from this time, so a fresh order still has nearly its whole
    // period left.
    const createdAt = new Time(Date.now());
    batch.set("v4Orders/lamp", { ...WIN, createdAt });
    // The same win under another buyer's id, for checking that the signed-in winner can't open it.
    batch.set("v4Orders/foreign", { ...WIN, createdAt, buyerId: "rafi" });
    batch.set("v4Addresses/home", {
      userId: "mina",
      recipientName: "Mina Rahman",
      phone: "01711000001",
      isDefault: true,
      street: "Road 5",
      area: "Dhanmondi",
      district: "Dhaka",
      postalCode: "",
    });
  });
});
// Unmounts the page, so that its texts can't match queries in the next test.
afterEach(cleanup);

/**
 * Prints the path and query of any address without a page here, which makes a redirect readable as
 * text.
 */
const Address = () => {
  const { pathname, search } = useLocation();
  return pathname + search;
};

const open = (address: string) =>
  render(
    <MemoryRouter initialEntries={[address]}>
      <Routes>
        <Route path="/account/bids" element={<AuctionBidsPage />} />
        <Route path="/account/bids/:orderId" element={<AuctionDealPage />} />
        <Route path="*" element={<Address />} />
      </Routes>
    </MemoryRouter>,
  );

async function press(name: string | RegExp) {
  const button = await screen.findByRole("button", { name });
  // A click on a disabled button does nothing, so this waits until the page is ready for it.
  await waitFor(() => expect(button).toHaveProperty("disabled", false));
  await userEvent.click(button);
}
/**
 * The marker is hidden text inside the step's list item, so the whole item is read, such as "2.
 * Payment (current step)". The query throws if no step is marked.
 */
const currentStep = () =>
  screen.getByText("(current step)", { exact: false }).closest("li")?.textContent;

test("a winner gives the address, pays, and gets the thing", async () => {
  open("/account/bids/lamp");
  // The form starts with the saved default address, joined from street, area and district. The
  // empty postal code leaves no trace in it.
  expect(await screen.findByDisplayValue("Road 5, Dhanmondi, Dhaka")).toBeDefined();
  expect(screen.getByText(/2 days 23 hours left/)).toBeDefined();
  const phone = screen.getByLabelText("Mobile number");
  await userEvent.clear(phone);
  // The number is too short, so saving must show the error and stay on the form. Choosing the
  // saved address afterwards replaces it with the full number, which is what the store holds
  // below.
  await userEvent.type(phone, "01211");
  await press("Save and continue to payment");
  expect(screen.getByText(/^Enter a Bangladesh mobile number/)).toBeDefined();
  await userEvent.selectOptions(screen.getByLabelText("Use a saved address"), "home");
  await press("Save and continue to payment");
  expect(await screen.findByText("Pay ৳5,600")).toBeDefined();
  expect(backend.store.get("v4Orders/lamp")?.buyerPhone).toBe("01711000001");

  // Opens the form again while the order is unpaid. The progress bar stays at payment, because
  // editing changes only the sections below it.
  await press("Change delivery details");
  expect(currentStep()).toContain("2. Payment");
  // The form is still open at this point. It has to give way by itself, since editing applies only
  // to an unpaid order.
  set("v4Orders/lamp", { status: "confirmed", paidBdt: 5_600 });
  expect(await screen.findByText(/^Payment confirmed/)).toBeDefined();
  set("v4Orders/lamp", {
    status: "shipped",
    tracking: { carrierName: "Pathao", trackingNumber: "P-1", trackingUrl: "javascript:alert()" },
  });
  expect(await screen.findByText("Pathao")).toBeDefined();
  // The tracking address is not a web address, so the carrier is named but no link is offered.
  expect(screen.queryByRole("link", { name: "Track parcel" })).toBeNull();
  await press("I received the item");
  // Receipt takes a second press to confirm.
  await press(/^Yes, I have it/);
  expect(await screen.findByText("Deal complete — please rate the seller")).toBeDefined();
  await press("Leave a review");
  await press("Submit review");
  // A string must match the whole text, so the earlier heading that goes on to ask for a rating
  // doesn't satisfy this.
  expect(await screen.findByText("Deal complete")).toBeDefined();
});

test("a lot from Japan can't be received before the office there has sent it on", async () => {
  set("v4Orders/lamp", {
    buyerName: "Mina",
    buyerPhone: "01711000001",
    buyerAddress: "Road 5, Dhaka",
    status: "shipped",
    paidBdt: 5_600,
    japanSale: { sellerNetJpy: 4_000 },
  });
  open("/account/bids/lamp");
  expect(await screen.findByText(/^It goes to our office in Japan first/)).toBeDefined();
  // This replaces the whole `japanSale` object, so the earlier `sellerNetJpy` is gone from here
  // on.
  set("v4Orders/lamp", { japanSale: { payout: "checked" } });
  expect(await screen.findByText(/^Our office in Japan has checked it/)).toBeDefined();
  // Even a checked parcel offers no receipt button while the status is "shipped". The change to
  // "in_transit" brings it.
  expect(screen.queryByRole("button", { name: "I received the item" })).toBeNull();
  set("v4Orders/lamp", { status: "in_transit" });
  await press("I received the item");
});

test("a winner who paid by phone still gives the address, once", async () => {
  set("v4Orders/lamp", { status: "confirmed", paidBdt: 5_600 });
  open("/account/bids/lamp");
  expect(await screen.findByDisplayValue("Road 5, Dhanmondi, Dhaka")).toBeDefined();
  // The status alone would mark shipping as current. The missing address moves the mark back to
  // the first step until the details are saved.
  expect(currentStep()).toContain("1. Delivery details");
  await press("Save delivery details");
  expect(await screen.findByText(/the seller is preparing your item$/)).toBeDefined();
  expect(currentStep()).toContain("3. Shipping");
  // Once the order is paid, the address card is shown without a way to change it.
  expect(screen.queryByRole("button", { name: "Change delivery details" })).toBeNull();
  const named = () => backend.store.get("v4Orders/lamp")?.buyerName;
  await waitFor(() => expect(named()).toBe("Mina Rahman"));
});

test("a winner can pay a delivery that became known late, even with the item at home", async () => {
  // The total of 6,400 less the 5,600 paid leaves 800, exactly the delivery fee, and that is the
  // amount the page must ask for.
  set("v4Orders/lamp", {
    buyerName: "Mina",
    buyerPhone: "01711000001",
    buyerAddress: "Road 5, Dhaka",
    status: "delivered",
    paidBdt: 5_600,
    totalBdt: 6_400,
    deliveryFeeBdt: 800,
  });
  open("/account/bids/lamp");
  expect(await screen.findByText(/^Pay .*৳800/)).toBeDefined();
});

test("a winner who paid too late reads what became of the lot", async () => {
  // Four days are past the deadline, and only a passed deadline gives the notice its alert role.
  set("v4Orders/lamp", { createdAt: new Time(Date.now() - 4 * DAY_MS) });
  open("/account/bids/lamp");
  expect((await screen.findByRole("alert")).textContent).toMatch(/Overdue.*deadline has passed/);
  // A reported transaction hides the deadline although the order is just as old as before, because
  // the payment now counts as being checked.
  set("v4Orders/lamp", { reportedTrxIds: ["9KQ7LATE01"] });
  expect(await screen.findByText("Status Checking your payment")).toBeDefined();
  expect(screen.queryByText(/deadline has passed/)).toBeNull();
  set("v4Orders/lamp", { status: "cancelled", cancelReason: "payment_overdue" });
  expect(await screen.findByText(/^Payment was not completed by the deadline/)).toBeDefined();
  // A cancelled win has no next step, so the progress bar is left out.
  expect(screen.queryByLabelText("Transaction progress")).toBeNull();
});

test("nobody sees another's win, and a visitor comes back to the list", async () => {
  open("/account/bids/foreign");
  expect(await screen.findByText("Win not found")).toBeDefined();
  // Unmounts the first page before the sign-out, so that only the page opened afterwards can show
  // the redirect.
  cleanup();
  await signOut(auth);
  open("/account/bids/lamp");
  // The return address is the list, not the lot that was opened.
  expect(
    await screen.findByText(`/sign-in?returnTo=${encodeURIComponent("/account/bids")}`),
  ).toBeDefined();
});

test("the list of bids follows the lots, and leads on from a win", async () => {
  const lot = { title: "Paper lamp", status: "open", currentBidBdt: 900, currentBidderId: "mina" };
  set("v4AuctionListings/lamp", lot);
  set("v4AuctionBids/1", { listingId: "lamp", bidderId: "mina", amountBdt: 900 });
  open("/account/bids");
  expect(await screen.findByText("Leading")).toBeDefined();
  set("v4AuctionListings/lamp", { currentBidBdt: 950, currentBidderId: "rafi" });
  expect(await screen.findByText("Outbid")).toBeDefined();
  // The order written before the test is unpaid and lacks an address, so the sold lot leads on to
  // the delivery details.
  set("v4AuctionListings/lamp", { status: "sold", finalPriceBdt: 5_600, currentBidderId: "mina" });
  expect(await screen.findByText("Next: enter your delivery details")).toBeDefined();
  set("v4AuctionListings/lamp", { currentBidderId: "rafi" });
  set("v4Orders/lamp", { status: "cancelled" });
  expect(await screen.findByRole("link", { name: "Message us on WhatsApp" })).toBeDefined();
  expect(await screen.findByText("Lost")).toBeDefined();
});

test("a winner reads what the courier costs, which the price leaves out", async () => {
  const couriers = [
    { name: "Pathao", feeBdt: 120 },
    { name: "RedX", feeBdt: 100 },
  ];
  const shipping = { payer: "buyer", fromDistrict: "Dhaka", couriers, pickup: true, weightKg: 1 };
  // The page finds this lot through the order's `itemId`, "lamp". The fees appear in the order in
  // which the couriers are listed, not by price.
  set("v4AuctionListings/lamp", { sellerId: "tanvir", status: "sold", shipping });
  open("/account/bids/lamp");
  expect(await screen.findByText("You pay the courier: Pathao ৳120 or RedX ৳100")).toBeDefined();
});
