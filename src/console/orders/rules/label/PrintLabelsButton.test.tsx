/*
 * Checks the button that prints parcel labels, from the press to the moment the labels disappear.
 * `window.print` is replaced where printing is expected, and the end of printing is played by an
 * event. The cases cover a normal batch, a batch with a missing address, and deposits, which need
 * no label.
 */
import { act, cleanup, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, expect, test, vi } from "vitest";
import { toOrder } from "../../../../order/order";
import { PrintLabelsButton } from "./PrintLabelsButton";

afterEach(cleanup);

/**
 * Complete enough to print; an empty address makes it incomplete.
 */
const order = (id: string, buyerAddress = "Road 5, Dhaka") =>
  toOrder(id, { buyerName: "Mina", buyerPhone: "01711-000001", buyerAddress, kind: "shop" });

/**
 * Takes its type from the button's own props, so the two can't drift apart.
 */
async function press(orders: Parameters<typeof PrintLabelsButton>[0]["orders"]) {
  render(
    <PrintLabelsButton orders={orders} all={[]}>
      Print
    </PrintLabelsButton>,
  );
  await userEvent.click(screen.getByRole("button"));
}

test("prints all labels together, and then they are gone", async () => {
  const print = vi.spyOn(window, "print").mockReturnValue();
  await press([order("kettle-1"), order("kettle-2")]);
  // Printing starts only after a short timer and the fonts, so the test has to wait for it.
  await waitFor(() => expect(print).toHaveBeenCalledOnce());
  expect(screen.getAllByRole("article", { name: /^Package label for order/ })).toHaveLength(2);
  expect(screen.getByRole<HTMLButtonElement>("button").disabled).toBe(true);
  // The replaced `print` ends nothing by itself, so the event is sent by hand; `act` lets React
  // finish its update before the checks.
  act(() => void window.dispatchEvent(new Event("afterprint")));
  expect(screen.queryByRole("article")).toBeNull();
  expect(screen.getByRole<HTMLButtonElement>("button").disabled).toBe(false);
});

test("prints none while one lacks something", async () => {
  // One incomplete order holds back the whole batch, and the message names it.
  await press([order("kettle-1"), order("teapot-2", "")]);
  expect(screen.getByRole("alert").textContent).toBe(
    "#TEAPOT-2: Add the customer's address before printing.",
  );
  expect(screen.queryByRole("article")).toBeNull();
});

test("a deposit for a bid has no parcel, so no label", async () => {
  // It has no address either, yet it must be left out quietly and not stop the kettle's label.
  const deposit = { ...order("deposit-1", ""), kind: "deposit" as const };
  const print = vi.spyOn(window, "print").mockReturnValue();
  await press([deposit, order("kettle-1")]);
  await waitFor(() => expect(print).toHaveBeenCalled());
  expect(screen.getAllByRole("article", { name: /^Package label for order/ })).toHaveLength(1);
  // Removes the first button, so that the last check sees only the new render.
  cleanup();
  render(
    <PrintLabelsButton orders={[deposit]} all={[]}>
      Print
    </PrintLabelsButton>,
  );
  expect(screen.queryByRole("button")).toBeNull();
});
