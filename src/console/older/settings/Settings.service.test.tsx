/*
 * Runs the settings page against a test backend: the tests open a tab by its address, work the
 * fields as staff would and then check what was stored or shown. The owner is signed in once for
 * the tests that follow, so the one that signs in someone else stands last.
 */
import { cleanup, fireEvent, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, expect, test, vi } from "vitest";
import { pressReady } from "../../../../backend/testing/press-ready";
import { openDesk, signInOwner, signInSadia } from "../../../../backend/testing/staff";
import { Settings } from "./Settings";

await signInOwner();
afterEach(cleanup);

const open = (tab = "general") => openDesk("dashboard", <Settings />, `/?tab=${tab}`);
const press = async (name: string) => pressReady(await screen.findByRole("button", { name }));
/**
 * Sets the whole value in one change event, so a field never passes through half-typed figures
 * such as the 0 of 0.8.
 */
const type = async (label: string, value: string) =>
  fireEvent.change(await screen.findByLabelText(label), { target: { value } });
const stored = (path: string) => backend.store.get(path);

test("saving keeps the number that is stored, and writes all that the page shows", async () => {
  backend.documents.setAll([["settings/platformConfig", { zemoraWhatsapp: "01811555010" }]]);
  open();
  await type("Platform Fee %", "4");
  await userEvent.click(screen.getByRole("switch", { name: "Maintenance Mode" }));
  await press("Save Platform Config");
  await screen.findByText("✓ Platform config saved");
  // Only the WhatsApp number was stored beforehand. The fee and the switch were set on the page,
  // and the last three figures are defaults, written along with the rest.
  expect(stored("settings/platformConfig")).toMatchObject({
    zemoraWhatsapp: "01811555010",
    platformFee: 4,
    maintenanceMode: true,
    minBookingValue: 500,
    maxBookingValue: 100_000,
    autoCancelHours: 24,
  });
});

test("a rate can't be nothing", async () => {
  open();
  expect(await screen.findByText("6,825 BDT")).toBeDefined();
  // Both previews are 10,500 times the rate: 0.65 gives 6,825 and 0.8 gives 8,400.
  await type("Current JPY → BDT Rate", "0.8");
  expect(await screen.findByText("8,400 BDT")).toBeDefined();
  await type("Current JPY → BDT Rate", "0");
  await type("Buffer Percentage (%)", "");
  await press("Save Exchange Rate");
  await screen.findByText("✓ Exchange rate saved");
  // A rate of 0 is stored as 0.65, not as the 0.8 typed before, while an emptied buffer is
  // accepted as 0.
  expect(stored("exchangeRates/current")).toMatchObject({ jpyToBdt: 0.65, bufferPercent: 0 });
});

test("each event has its own switches and letter", async () => {
  open("notifications");
  await press("Toggle Push: New Seller Application");
  // toEqual is exact, so this also proves that no other event was written.
  await waitFor(() =>
    expect(stored("settings/notificationConfig")).toEqual({
      newSellerApplication: { email: true, push: true },
    }),
  );
  backend.documents.setAll([["settings/emailTemplates", { newOrder: { subject: "Kept" } }]]);
  await userEvent.click(await screen.findByRole("button", { name: /^Delivery Complete/ }));
  await type("Subject", "It is there");
  await press("Update Config");
  await screen.findByText("✓ Template saved");
  expect(stored("settings/emailTemplates")).toMatchObject({
    newOrder: { subject: "Kept" },
    deliveryComplete: { subject: "It is there" },
  });
});

test("nothing is saved over settings that can't be read", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  backend.documents.setAll([
    ["adminUsers/sadia", { status: "active", permissions: { dashboard: "view" } }],
    ["settings/securityConfig", { blockVpnUsers: true }],
  ]);
  await signInSadia();
  open("security");
  await screen.findByText("We could not load this.");
  // queryByRole gives null when nothing matches, where getByRole would throw.
  expect(screen.queryByRole("button", { name: "Save Security Config" })).toBeNull();
});
