import { cleanup, fireEvent, render, screen, within } from "@testing-library/react";
import type { ReactNode } from "react";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test, vi } from "vitest";
import { HowItWorksV2 } from "./HowItWorksV2";
import { PricingV2 } from "./PricingV2";

vi.mock("../../frame/PageFrame", () => ({
  PageFrame: ({ children }: { children: ReactNode }) => children,
}));

afterEach(cleanup);

const open = (page: ReactNode) => render(<MemoryRouter>{page}</MemoryRouter>);

test("how it works: the steps and the last button follow the chosen service", () => {
  open(<HowItWorksV2 />);
  expect(screen.getByRole("link").textContent).toBe("Open Zem Shop →");
  fireEvent.click(screen.getByRole("button", { name: "Zem Auction" }));
  expect(screen.getByText("Win and pay in 3 days")).toBeDefined();
  expect(screen.queryByText("Seller ships")).toBeNull();
  expect(screen.getByRole("link").getAttribute("href")).toBe("/rudezizuze");
});

test("pricing: every kind of item with its shipping, and the ways of delivery", () => {
  open(<PricingV2 />);
  const [shipping, delivery] = screen.getAllByRole("table").map((table) =>
    within(table)
      .getAllByRole("row")
      .slice(1)
      .map((row) => [...row.children].map((cell) => cell.textContent)),
  );
  expect(shipping).toHaveLength(53);
  expect(shipping?.slice(0, 3)).toEqual([
    ["⌚ Watch", "৳800 – ৳3,000 (by price)"],
    ["✨ Cosmetics", "৳500 – ৳2,200 (by price)"],
    ["📱 Mobile / Smartphone", "৳5,500"],
  ]);
  expect(shipping?.at(-1)?.[0]).toBe("💿 CDs, DVDs & Records");
  expect(delivery?.map(([, cost]) => cost)).toEqual(["Free", "৳120", "৳250", "৳500"]);
});
