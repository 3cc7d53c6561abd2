/*
 * Plays the weigh-in through the real panel against a test backend: a heavier parcel, a misplaced
 * point, two colleagues at once, a waived extra and a parcel that was never weighed. Each test
 * starts from the same processing order, acts through labels and buttons, and then checks the
 * stored `weighIn`, the screen or the text given to `onDone`. Changes by a customer or colleague
 * are written straight to the store and reach the panel through the live order.
 */
import { cleanup, fireEvent, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { openDesk, signInSadia } from "../../../../backend/testing/staff";
import { useV4Order } from "../../../order/live-orders";
import { ALL_MANAGE_PERMISSIONS } from "../../../staff/rules";
import { WeighInPanel } from "./WeighInPanel";

await signInSadia();

/**
 * A key with a dot, such as “weighIn.extraStatus”, changes one field inside the weigh-in and
 * leaves the others as they are.
 */
const change = (changes: Plain) =>
  backend.store.write((batch) => batch.update("v4Orders/tent", changes));
const weighIn = () => backend.store.get("v4Orders/tent")?.weighIn;

beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  backend.documents.setAll([
    ["adminUsers/sadia", { name: "Sadia", status: "active", permissions: ALL_MANAGE_PERMISSIONS }],
    ["v4ProxyRequests/tent", { pricingCategory: "camping_outdoor", shippingBdt: 2_000 }],
    [
      "v4Orders/tent",
      {
        id: "tent",
        kind: "proxy",
        status: "processing",
        itemTitle: "Tent",
        buyerId: "mina",
        totalBdt: 9_000,
        createdAt: new Time(Date.now()),
      },
    ],
  ]);
});
afterEach(cleanup);

/**
 * One mock serves all tests, so they look at its last call and not at the number of calls.
 */
const onDone = vi.fn();

/**
 * Reads the live order, so a write to the store renders the panel again. The paragraph below it
 * proves that the order has loaded even when the panel itself is empty.
 */
function Panel() {
  const { value: order } = useV4Order("tent");
  return (
    order && (
      <>
        <WeighInPanel order={order} onDone={onDone} />
        <p>Below · {order.status}</p>
      </>
    )
  );
}
const open = () => openDesk("marketplace", <Panel />);
const type = (label: string | RegExp, text: string) =>
  userEvent.type(screen.getByLabelText(label), text);
const button = (name: string) => screen.findByRole<HTMLButtonElement>("button", { name });

test("a heavier parcel is weighed, and its extra received", async () => {
  open();
  const save = await button("Save weigh-in");
  // The second point makes the text no number, so the weight is null and the button stays
  // disabled.
  await type(/^Packed kg/, "1.4.");
  expect(save.disabled).toBe(true);
  await userEvent.clear(screen.getByLabelText(/^Packed kg/));
  // The comma becomes a point and the letters are dropped, which leaves 1.4.
  await type(/^Packed kg/, "1,4 kg");
  // A side of 0 counts as not measured and is stored as null.
  await type("Length cm", "0");
  await userEvent.click(save);
  await screen.findByText(/1\.4 kg costs ৳800 more than quoted/);
  // The preview has answered by now, but must not have stored anything.
  expect(weighIn()).toBeUndefined();
  await userEvent.click(await button("Yes, save it"));
  await waitFor(() =>
    expect(onDone).toHaveBeenLastCalledWith(expect.stringContaining("৳800 more")),
  );
  expect(weighIn()).toMatchObject({ weightKg: 1.4, lengthCm: null, extraStatus: "due" });

  const report = { method: "nagad", trxId: "74BN1XW8QK" };
  change({ "weighIn.extraStatus": "reported", "weighIn.extraReport": report });
  expect(await screen.findByText("Customer says paid by Nagad · TrxID 74BN1XW8QK")).toBeDefined();
  await userEvent.click(await button("Extra ৳800 received"));
  expect(await screen.findByText(/extra paid ✓/)).toBeDefined();
  // Nothing was chosen or typed in the extra form, so it sent the customer's own method and TrxID.
  expect(weighIn()).toMatchObject({ extraStatus: "paid", extraReport: report });
  await waitFor(() =>
    expect(onDone).toHaveBeenLastCalledWith("Extra ৳800 received. It can be shipped now."),
  );
});

test("a dot in the wrong place is asked about, and put right before anybody has paid", async () => {
  open();
  await button("Save weigh-in");
  await type(/^Packed kg/, "14");
  await userEvent.click(await button("Save weigh-in"));
  await screen.findByText(/^Is it really 14 kg\?/);
  await userEvent.click(await button("Yes, save it"));
  await screen.findByText("Weighed 14 kg");
  await userEvent.click(await button("Correct the weight"));
  await type(/^Packed kg/, "1");
  await userEvent.click(await button("Save weigh-in"));
  await screen.findByText("Weighed 1 kg");
  // The corrected weight replaces the first one together with its charge, so no extra stays open.
  expect(weighIn()).toMatchObject({ outcome: "same", extraStatus: "" });
});

test("who weighs a parcel in the same moment as a colleague reads whose weight counts", async () => {
  open();
  const save = await button("Save weigh-in");
  await type(/^Packed kg/, "1");
  change({ weighIn: { weightKg: 1.3, chargedKg: 1.3, byName: "Kenta", outcome: "same" } });
  // Clicks at once, before the panel has rendered the colleague's weight and removed the form. At
  // 1 kg the preview asks nothing, so the form goes on to save, and that refusal reaches `onDone`.
  fireEvent.click(save);
  await waitFor(() =>
    expect(onDone).toHaveBeenLastCalledWith("This parcel is weighed already: 1.3 kg by Kenta."),
  );
});

test("an extra is not charged only for a reason", async () => {
  const extra = { chargedKg: 2, outcome: "extra", amountBdt: 500, extraStatus: "due" };
  change({ weighIn: extra });
  open();
  const waive = await button("Don't charge it");
  // Only two characters are left after trimming, which is too short. The later typing adds to them
  // and makes “ok then”.
  await type("Why not charge it (e.g. good customer)", "ok ");
  expect(waive.disabled).toBe(true);
  await type("Why not charge it (e.g. good customer)", "then");
  await userEvent.click(waive);
  expect(await screen.findByText(/not charged/)).toBeDefined();
});

test("there is nothing to see of a parcel that left without being weighed", async () => {
  change({ status: "shipped" });
  open();
  // The platform first shows its cache from the previous test.
  await waitFor(() => expect(document.body.textContent).toBe("Below · shipped"));
  change({ trackingPhotos: [{ url: "/images/logo.png", stage: "packed", caption: "" }] });
  expect(await screen.findByAltText("packed")).toBeDefined();
  // A photo alone brings the panel back, but the order has no arrival time in Japan, so no more
  // photos can be added.
  expect(screen.queryByText("Add photo")).toBeNull();
});
