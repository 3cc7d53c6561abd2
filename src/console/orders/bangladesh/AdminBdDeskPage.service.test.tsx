/*
 * Runs the whole desk page against a test backend and checks both what staff read on the screen
 * and what is stored afterwards. Each test starts from six parcels spread over the steps, opens
 * the page and works through it by button and label, as a person would. The long test follows
 * parcels from packing to delivery, so each part of it depends on the moves made before.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { pressReady } from "../../../../backend/testing/press-ready";
import { openDesk, signInSadia } from "../../../../backend/testing/staff";
import { ALL_MANAGE_PERMISSIONS, NO_PERMISSIONS } from "../../../staff/rules";
import { AdminBdDeskPage } from "./AdminBdDeskPage";

// Awaited at the top level, so the member is signed in before any test here runs.
await signInSadia();

/**
 * Builds the path and data of a stored order, with the id also used as item title so that tests
 * can find a card by it. The extra fields are spread last and replace whole values: Helmet's own
 * weighIn has no chargedKg, because the default one is not merged in.
 */
const parcel = (id: string, status: string, more: Plain = {}): [string, Plain] => {
  const at = new Time(Date.now());
  const weighIn = { at, chargedKg: 1.2, outcome: "same", amountBdt: 0 };
  return [
    `v4Orders/${id}`,
    {
      id,
      kind: "proxy",
      status,
      itemTitle: id,
      buyerId: "mina",
      buyerName: "Mina Rahman",
      buyerPhone: "01711000001",
      totalBdt: 1_000,
      createdAt: at,
      weighIn,
      ...more,
    },
  ];
};
/**
 * Reads the order straight from the store, so a test can prove a write and not just a message on
 * the screen.
 */
const stored = (id: string) => backend.store.get(`v4Orders/${id}`);

beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  // Two parcels wait for packing, two for a traveler, one is with a traveler and one is in
  // Bangladesh. Helmet still owes the extra for its weight, and Scarf has 600 of its 1,000 paid.
  backend.documents.setAll([
    ["adminUsers/sadia", { name: "Sadia", status: "active", permissions: ALL_MANAGE_PERMISSIONS }],
    parcel("Camera", "processing"),
    parcel("Watch", "processing"),
    parcel("Kettle", "ready_to_ship"),
    parcel("Helmet", "ready_to_ship", {
      weighIn: { outcome: "extra", amountBdt: 700, extraStatus: "due" },
    }),
    parcel("Lamp", "shipped", {
      tracking: { carrierName: "Traveler: Karim", trackingNumber: "BG1" },
    }),
    parcel("Scarf", "in_transit", { paidBdt: 600 }),
  ]);
});
afterEach(cleanup);

/**
 * Camera is at the packing step, so seeing it means that the orders are loaded and that the page
 * opened on that step.
 */
const open = async () => {
  openDesk("marketplace", <AdminBdDeskPage />);
  await screen.findByText("Camera");
};
/**
 * Looks on the whole screen unless given a card. Several cards carry the same button, so a name
 * alone would match more than one and getByRole would throw.
 */
const press = (name: string | RegExp, { getByRole }: Pick<typeof screen, "getByRole"> = screen) =>
  pressReady(getByRole("button", { name }));
/**
 * Goes from the item's heading up to its list item, so queries stay within one card. It looks
 * again on each call, which matters after a parcel has moved and its card was drawn anew.
 */
const card = (name: string) =>
  within(screen.getByRole("heading", { level: 2, name }).closest("li") as HTMLElement);

test("a slip of the finger is taken back where it happened", async () => {
  await open();
  await press("Packed — ready", card("Camera"));
  await screen.findByText("Packed — ready: 1 order. The customer was told.");
  expect(stored("Camera")?.status).toBe("ready_to_ship");
  await press("Undo");
  await screen.findByText("Taken back: 1 order. Nobody is told of that.");
  expect(stored("Camera")?.status).toBe("processing");
  expect(await screen.findByText("Camera")).toBeDefined();
});

// The offer in the notice must both change the step and open the form on the same card, since the
// traveler field is looked up inside Camera's card.
test("a packed parcel leads on to its traveler", async () => {
  await open();
  await press("Packed — ready", card("Camera"));
  await pressReady(await screen.findByRole("button", { name: "Give it to a traveler" }));
  await waitFor(() => expect(card("Camera").getByLabelText("Traveler name")).toBeDefined());
});

test("parcels go from the scales to their customers' doors", async () => {
  await open();
  // The boxes at this step are those of Camera and Watch. Two picks are what makes the bulk bar
  // appear.
  for (const box of screen.getAllByRole("checkbox")) await userEvent.click(box);
  await press("All packed — ready");
  await screen.findByText("Packed — ready: 2 orders. The customers were told.");
  expect(stored("Camera")?.status).toBe("ready_to_ship");

  await press(/Give to a traveler/);
  await userEvent.click(screen.getByLabelText("Pick order HELMET"));
  await userEvent.click(screen.getByLabelText("Pick order KETTLE"));
  // A single letter is not accepted as a traveler's name, so the button must stay disabled even
  // with the flight filled in.
  await userEvent.type(screen.getByLabelText("Traveler name"), "K");
  await userEvent.type(screen.getByLabelText("Flight / date"), " BG373 ");
  expect(screen.getByRole("button", { name: "Give 2 to traveler" })).toHaveProperty(
    "disabled",
    true,
  );
  // Adds to the "K" already in the field, making "Karim".
  await userEvent.type(screen.getByLabelText("Traveler name"), "arim");
  await press("Give 2 to traveler");
  // One refused parcel must not hold back the other: Kettle goes out while Helmet stays, with the
  // reason in the message.
  await screen.findByText(
    /^1 done, 1 not: #HELMET — The extra for the real weight is not paid yet/,
  );
  // The flight was typed with spaces around it and is stored without them, and the name gets the
  // "Traveler: " prefix.
  expect(stored("Kettle")).toMatchObject({
    status: "shipped",
    tracking: { carrierName: "Traveler: Karim", trackingNumber: "BG373" },
  });

  const extra = card("Helmet").getByRole("link", { name: /^Record ৳\d+ first/ });
  expect(extra.getAttribute("href")).toMatch(/\?record=extra$/);
  // Written straight to the store, as if the payment report came from elsewhere. The open page has
  // to follow without a reload, and the link changes from recording to confirming.
  backend.store.write((batch) =>
    batch.update("v4Orders/Helmet", {
      weighIn: { outcome: "extra", amountBdt: 700, extraStatus: "reported" },
    }),
  );
  await card("Helmet").findByRole("link", { name: "Confirm ৳700" });

  await press(/With the traveler/);
  // Kettle joins Lamp, which was already with the same traveler: 2 parcels of 1.2 kg make 2.4 kg.
  expect(screen.getByText(/2 parcels · 2.4 kg/)).toBeDefined();
  await press("Landed — to courier", card("Lamp"));
  // A function and not a constant, so each use finds the button as it is at that moment.
  const save = () => card("Lamp").getByRole("button", { name: "Save — with courier" });
  expect(save()).toHaveProperty("disabled", true);
  await userEvent.selectOptions(card("Lamp").getByLabelText("Courier"), "Zemora hand delivery");
  await userEvent.click(save());
  await waitFor(() => expect(stored("Lamp")?.status).toBe("in_transit"));
  // Hand delivery needs no number typed in; its name is stored as the tracking number.
  expect(stored("Lamp")?.tracking).toMatchObject({ trackingNumber: "Zemora hand delivery" });

  await press(/In Bangladesh/);
  await screen.findByText("Lamp");
  // Total 1,000 less 600 paid leaves 400, which has to be recorded before the parcel can be marked
  // delivered.
  const record = card("Scarf").getByRole("link", { name: "Record ৳400 first" });
  expect(record.getAttribute("href")).toMatch(/\?record=payment$/);
  await press("Delivered", card("Lamp"));
  await screen.findByText("Delivered: 1 order. The customer was told.");
});

test("who may only look changes nothing", async () => {
  const permissions = { ...NO_PERMISSIONS, marketplace: "view" };
  // Replaces Sadia's rights after beforeEach has granted all of them; the parcels stay as they
  // were.
  backend.documents.setAll([["adminUsers/sadia", { status: "active", permissions }]]);
  await open();
  await waitFor(() => expect(screen.queryByRole("checkbox")).toBeNull());
  expect(screen.queryByRole("button", { name: "Packed — ready" })).toBeNull();
  // Searching is no change to an order, so it must keep working for members who may only view.
  await userEvent.type(screen.getByLabelText("Search"), "nothing like it");
  expect(await screen.findByText("Nothing matches.")).toBeDefined();
  await press("Show everything");
  expect(await screen.findByText("Camera")).toBeDefined();
});
