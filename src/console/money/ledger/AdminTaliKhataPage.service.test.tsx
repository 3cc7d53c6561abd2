/*
 * Runs the whole ledger page against the test backend and checks both the tiles and the stored
 * records. Every test starts from one delivered order, "camera", and a cost record that holds just
 * a courier cost. Direct writes to the store while the page is open play the part of another owner
 * working at the same time. The market rate in config/fxRate is stored by the expenses test; the
 * first test expects that there is none.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { openDesk, signInOwner, signInSadia } from "../../../../backend/testing/staff";
import { ALL_MANAGE_PERMISSIONS } from "../../../staff/rules";
import { AdminTaliKhataPage } from "./AdminTaliKhataPage";

// Signs in once for all tests. The last test signs in somebody else, so a test added after it
// can't count on the owner.
await signInOwner();

const { store } = backend;
const set = (path: string, data: Plain) => store.write((batch) => batch.set(path, data));

beforeEach(() => {
  // The figures fit together: ¥10,000 at 0.85 is ৳8,500, plus 2,000 shipping and 1,500 handling
  // makes the total of 12,000.
  set("v4Orders/camera", {
    kind: "proxy",
    status: "delivered",
    itemTitle: "Camera",
    sellerId: "zemora-proxy",
    subtotalBdt: 12_000,
    totalBdt: 12_000,
    jpyPrice: 10_000,
    fxRate: 0.85,
    shippingBdt: 2_000,
    handlingFeeBdt: 1_500,
    createdAt: new Time(Date.now()),
  });
  set("taliKhata/camera", { courierCostBdt: 80, note: "", updatedAt: new Time(Date.now()) });
});
afterEach(cleanup);

const open = () => openDesk("marketplace", <AdminTaliKhataPage />);
const press = async (name: string | RegExp) =>
  userEvent.click(await screen.findByRole("button", { name }));
/**
 * Takes the text of the label's parent and removes the label, so value and note run together, as
 * in "৳0—% of sales".
 */
const tile = async (label: string) =>
  (await screen.findByText(label)).parentElement?.textContent?.replace(label, "");

test("costs that are entered leave those that another owner has entered meanwhile", async () => {
  open();
  // The dash stands for a percentage of no revenue: an order without a market rate isn't in the
  // sums yet.
  expect(await tile("Gross profit")).toBe("৳0—% of sales");
  expect(screen.getByText(/There is no stored market rate\.$/)).toBeDefined();
  expect(await tile("Received from customers")).toMatch(/1 missing a rate$/);

  await press("Enter real costs for Camera");
  const drawer = within(screen.getByRole("dialog"));
  const type = async (label: string | RegExp, text: string) => {
    const box = drawer.getByLabelText(label);
    await userEvent.clear(box);
    if (text) await userEvent.type(box, text);
  };
  expect(drawer.getByText("Order says ¥10,000")).toBeDefined();
  // Written while the drawer is already open. Saving must keep this charge, though the drawer was
  // opened without it.
  store.write((batch) => batch.update("taliKhata/camera", { paymentChargeBdt: 120 }));

  await type(/^Market/, "3.01");
  await press("Save");
  await drawer.findByText("That rate looks wrong (¥1 is usually ৳0.7–0.9).");
  await type(/^Market/, "0.8");
  // The rate has been put right by now, so the message that follows can only be about the negative
  // cost.
  await type(/^Other costs/, "-5");
  await press("Save");
  await drawer.findByText("Numbers only, not negative.");
  await type(/^Other costs/, "");
  await press("Save");
  await drawer.findByText("Saved.");
  const entered = { courierCostBdt: 80, paymentChargeBdt: 120, marketRate: 0.8 };
  expect(store.get("taliKhata/camera")).toMatchObject(entered);
  // 12,000 less 8,000 for the item (¥10,000 at 0.8), less 2,000 shipping, 80 courier and 120
  // payment charge leaves 1,800. No real shipping cost was entered, so the 2,000 charged is taken
  // as the cost.
  expect(await tile("Gross profit")).toMatch(/^৳1,800/);

  // Now both owners change the same field. The save must show the other's 0.7 and leave it stored
  // until "Keep mine" is pressed; the next save then empties the rate, which is stored as null.
  await type(/^Market/, "");
  store.write((batch) => batch.update("taliKhata/camera", { marketRate: 0.7 }));
  await press("Save");
  await drawer.findByText("0.7", { selector: "b" });
  expect(store.get("taliKhata/camera")).toMatchObject({ marketRate: 0.7 });
  await press(/^Keep mine/);
  await press("Save");
  await waitFor(() => expect(store.get("taliKhata/camera")?.marketRate).toBeNull());
});

test("what was typed before a reload takes nothing from what another owner has entered since", async () => {
  open();
  await press("Enter real costs for Camera");
  await userEvent.type(screen.getByLabelText(/^Other costs/), "50");
  // Unmounting stands for the reload: what was typed has to come back from outside the component's
  // state.
  cleanup();
  store.write((batch) => batch.update("taliKhata/camera", { paymentChargeBdt: 120 }));

  open();
  await press("Enter real costs for Camera");
  expect(screen.getByLabelText(/^Other costs/)).toHaveProperty("value", "50");
  await press("Save");
  await screen.findByText("Saved.");
  // The restored draft may write the 50 alone. If it saved all boxes as they were before the
  // reload, the charge of 120 would be lost.
  const entered = { courierCostBdt: 80, paymentChargeBdt: 120, otherCostBdt: 50 };
  expect(store.get("taliKhata/camera")).toMatchObject(entered);
});

test("orders without figures are completed one after the other", async () => {
  const camera = store.get("v4Orders/camera") ?? {};
  // One second older than the camera, so the two have a definite order by time.
  set("v4Orders/lens", { ...camera, itemTitle: "Lens", createdAt: new Time(Date.now() - 1_000) });
  open();
  await press("Enter real costs for Camera");
  await userEvent.type(await screen.findByLabelText(/^Real JP/), "1,900");
  await press("Save, next order (1 left)");
  await screen.findByText(/^Lens\. Leave a box empty/);
  expect(store.get("taliKhata/camera")).toMatchObject({ shippingCostBdt: 1_900 });
  // beforeEach doesn't remove this order, and later tests count on the camera being alone.
  store.write((batch) => batch.delete("v4Orders/lens"));
});

test("expenses lower the month's profit until they are deleted", async () => {
  set("config/fxRate", { liveRate: 0.8, effectiveRate: 0.85 });
  // The first question is answered with no and later ones with yes, so the expense must survive
  // the first press of Delete.
  const ask = vi.spyOn(window, "confirm").mockReturnValueOnce(false).mockReturnValue(true);
  open();
  await screen.findByText("No expenses added for this month.");
  // Rounds to 0 and must be refused like an empty box.
  await userEvent.type(screen.getByLabelText("Amount in taka"), "0.4");
  await press("Add");
  await screen.findByText("Enter an amount.");
  await userEvent.clear(screen.getByLabelText("Amount in taka"));
  // 1,099.5 is rounded up to 1,100. Gross profit is 12,000 - 8,000 - 2,000 - 80 = 1,920, so 820
  // remains.
  await userEvent.type(screen.getByLabelText("Amount in taka"), "1,099.5{Enter}");
  await waitFor(async () =>
    expect(await tile("Net profit (after expenses)")).toBe("৳820Expenses ৳1,100"),
  );
  await press("Delete Ads expense");
  expect(screen.getByLabelText("Amount in taka")).toHaveProperty("value", "");
  await press("Delete Ads expense");
  await screen.findByText("No expenses added for this month.");
  expect(ask).toHaveBeenCalledTimes(2);
});

test("a month is typed where the browser has no picker for it", async () => {
  open();
  const month = (await screen.findByLabelText("Month")) as HTMLInputElement;
  // A text box takes half-typed months, as in browsers without a month picker.
  month.type = "text";
  await userEvent.clear(month);
  await userEvent.type(month, "2026-02");
  await screen.findByText("Orders in 2026-02");
  // Leaving the box empty must bring back the chosen month instead of asking for a month "".
  await userEvent.clear(month);
  await userEvent.tab();
  expect(month.value).toBe("2026-02");
});

test("is for owners alone", async () => {
  // Even with all manage permissions a member of staff isn't a master admin.
  set("adminUsers/sadia", { status: "active", permissions: ALL_MANAGE_PERMISSIONS });
  await signInSadia();
  open();
  await screen.findByText("Only a master admin can open the tali khata.");
});
