/*
 * Renders the findings of a refused order with different sets of titles, to check that they follow
 * what is still in the cart.
 */
import { cleanup, render, screen } from "@testing-library/react";
import { afterEach, expect, test } from "vitest";
import { JapanOrderFindings } from "./JapanOrderFindings";

afterEach(cleanup);

/**
 * The sold item has another title here than in the cart; the message must use the cart's "Pen".
 */
const found = {
  ok: false,
  orderIds: [],
  soldOut: [{ key: "pen", title: "ペン" }],
  needTeam: [],
  changed: [{ key: "ink", title: "Ink", wasBdt: 900, nowBdt: 950 }],
};

const show = (titles: Record<string, string>) =>
  render(
    <JapanOrderFindings
      findings={found}
      titleOf={(key) => titles[key]}
      order={{
        ordering: false,
        interrupted: false,
        problem: "",
        findings: found,
        changedTotalBdt: null,
        order: async () => {},
      }}
      couponBdt={0}
    />,
  );

test("what has left the cart is asked for no more", () => {
  show({ pen: "Pen", ink: "Ink" });
  screen.getByText("Pen was sold — remove it to continue.");
  cleanup();
  show({ ink: "Ink" });
  expect(screen.queryByText(/was sold/)).toBeNull();
  screen.getByText(/the price changed in Japan/);
  cleanup();
  // With no titles left, both findings are dropped and no alert remains, although `findings`
  // itself is unchanged.
  show({});
  expect(screen.queryByRole("alert")).toBeNull();
});
