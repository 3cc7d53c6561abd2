/*
 * Tests the coupon page together with a backend: each test signs someone in, opens the page, works
 * it as a user would, and then checks the screen or the store. All start from the same two
 * coupons, one of the service with 7 of 50 uses taken and one of a store. They cover who may see
 * and change what, how the edits of two owners are merged, and the warning about a code that is in
 * use.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Time } from "../../../../backend/platform/values";
import { coupon } from "../../../../backend/testing/shop";
import { openDesk, signInOwner, signInSadia } from "../../../../backend/testing/staff";
import { ALL_MANAGE_PERMISSIONS } from "../../../staff/rules";
import { AdminCouponsPage } from "./AdminCouponsPage";

// Set again before each test, since some of them change zem200. Sadia has all manage permissions
// and still isn't a master admin, which the last test relies on.
beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  backend.documents.setAll([
    ["adminUsers/sadia", { status: "active", permissions: ALL_MANAGE_PERMISSIONS }],
    coupon("zem200", { value: 200, usedCount: 7, usageLimit: 50 }),
    coupon("tanvir10", { sellerId: "tanvir", scope: "seller", usageLimit: 5 }),
  ]);
});
afterEach(cleanup);

const press = (name: string) => userEvent.click(screen.getByRole("button", { name }));
/**
 * An empty text only clears the field.
 */
const typeOver = async (label: string, text: string) => {
  await userEvent.clear(screen.getByLabelText(label));
  if (text) await userEvent.type(screen.getByLabelText(label), text);
};

test("an owner changes a coupon of the service, and only looks at those of stores", async () => {
  await signInOwner();
  openDesk("marketplace", <AdminCouponsPage />);
  expect(await screen.findByRole("heading", { name: "All coupons (1)" })).toBeDefined();
  // The search stays inside the row of the store's coupon, because the service's own coupon does
  // have an Edit button on the same page.
  const own = within(screen.getByRole("cell", { name: /tanvir$/ }).closest("tr") as HTMLElement);
  expect(own.getByText("used 0/5")).toBeDefined();
  expect(own.queryByRole("button")).toBeNull();

  await press("Edit");
  await typeOver("Total uses", "5");
  await press("Save");
  expect((await screen.findByRole("alert")).textContent).toContain("at least 7 (already used)");
  await typeOver("Total uses", "");
  await typeOver("Minimum spend ৳", "99.6");
  await press("Save");
  // A function, so that waitFor reads the store anew at each try. The typed 99.6 is stored as 100,
  // and the emptied limit leaves no usageLimit field behind.
  const changed = () => backend.store.get("v4Coupons/zem200");
  await waitFor(() => expect(changed()).toMatchObject({ value: 200, minSubtotalBdt: 100 }));
  expect(changed()).not.toHaveProperty("usageLimit");
  await waitFor(() => expect(screen.queryByLabelText("Total uses")).toBeNull());
});

test("of two owners at one coupon, each keeps what the other has changed", async () => {
  await signInOwner();
  openDesk("marketplace", <AdminCouponsPage />);
  await screen.findByText("ZEM200");
  await press("Edit");
  const stored = () => backend.store.get("v4Coupons/zem200");
  // Writes straight to the store, as if from another owner's page. It starts from what is stored
  // now, so earlier changes stay.
  const another = (changes: object) =>
    backend.store.write((batch) => batch.set("v4Coupons/zem200", { ...stored(), ...changes }));
  await typeOver("Title", "Eid gift");
  // The discount hasn't been touched in the open form, so the field takes over the 50 without a
  // question.
  another({ value: 50 });
  await waitFor(() => expect(screen.getByLabelText("Discount ৳")).toHaveProperty("value", "50"));
  await typeOver("Minimum spend ৳", "900");
  // Now both have changed the minimum spend, 900 here and 700 there. The save is held back: the
  // store keeps 700, its title stays empty, and the form still shows 900.
  another({ minSubtotalBdt: 700, usageLimit: 60 });
  await press("Save");
  const notice = await screen.findByText(/^This has been changed meanwhile/);
  expect(notice.parentElement?.textContent).toContain("Minimum spend ৳: 700");
  expect(stored()).toMatchObject({ title: "", value: 50, minSubtotalBdt: 700 });
  expect(screen.getByLabelText("Minimum spend ৳")).toHaveProperty("value", "900");

  // Once that is settled, the save joins both: title and 900 from this form, 50 and 60 from the
  // other owner.
  await press("Keep mine: Minimum spend ৳");
  await press("Save");
  await waitFor(() => expect(screen.queryByLabelText("Total uses")).toBeNull());
  expect(stored()).toMatchObject({
    title: "Eid gift",
    value: 50,
    minSubtotalBdt: 900,
    usageLimit: 60,
  });
});

test("a coupon of the service needs what it is for", async () => {
  await signInOwner();
  openDesk("marketplace", <AdminCouponsPage />);
  await userEvent.click(await screen.findByRole("radio", { name: /^Category coupon/ }));
  await userEvent.type(screen.getByLabelText("Code"), "TOYS15");
  await userEvent.type(screen.getByLabelText("Percent (1–100)"), "15");
  await press("Create coupon");
  // The refusal keeps the code and percent, so picking a category is enough for the second try.
  expect((await screen.findByRole("alert")).textContent).toBe("Pick at least one category.");
  await press("Toys, Kids & Baby");
  await press("Create coupon");
  expect(await screen.findByText("Coupon TOYS15 is live.")).toBeDefined();
});

test.each([
  ["is paused", { active: false }],
  ["has ended", { expiresAt: new Time(Date.now() - 1) }],
])("who types the code of another coupon reads so until that one %s", async (_what, change) => {
  await signInOwner();
  openDesk("marketplace", <AdminCouponsPage />);
  await screen.findByText("ZEM200");
  // Part of a code gives no warning. The 0 typed next completes zem200, which is found although it
  // is typed in small letters.
  await userEvent.type(screen.getByLabelText("Code"), "zem20");
  expect(screen.queryByText(/is already live/)).toBeNull();
  await userEvent.type(screen.getByLabelText("Code"), "0");
  expect(screen.getByText(/^ZEM200 is already live/)).toBeDefined();
  // Nothing more is typed after this, so the warning has to follow the stored coupon by itself.
  backend.store.write((batch) => batch.update("v4Coupons/zem200", change));
  await waitFor(() => expect(screen.queryByText(/is already live/)).toBeNull());
});

test("nobody else reads or makes coupons of the service", async () => {
  await signInSadia();
  openDesk("marketplace", <AdminCouponsPage />);
  expect(await screen.findByText(/^Only Zemora master admins/)).toBeDefined();
  // Checked after the notice has appeared, since the code would also be absent from a page that is
  // still loading.
  expect(screen.queryByText("ZEM200")).toBeNull();
});
