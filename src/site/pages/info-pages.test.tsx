/*
 * Renders two information pages in a memory router and checks their visible text. The first test
 * switches the service and reads the steps and the link again. The second prices a sample item for
 * each category and compares the result with the table row at the same position, so the rows must
 * keep the order of the category list.
 */
import { cleanup, fireEvent, render, screen, within } from "@testing-library/react";
import type { ReactNode } from "react";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test, vi } from "vitest";
import { formatTakaRounded } from "../../lib/money";
import { PRICING_CATEGORIES } from "../../pricing/categories";
import { MASTER_PRICING_DEFAULTS as pricing } from "../../pricing/master-pricing";
import { priceProxyLine } from "../../pricing/proxy-pricing";
import { HowItWorksV2 } from "./HowItWorksV2";
import { PricingV2 } from "./PricingV2";

// Leaves only the page's own content. getByRole("link") throws when several links match, so links
// from a frame would break the first test.
vi.mock("../../frame/PageFrame", () => ({
  PageFrame: ({ children }: { children: ReactNode }) => children,
}));

afterEach(cleanup);

/**
 * What a cell must say for each delivery mode, such as "from ৳…" for instant.
 */
const MODES = { instant: /^(?:from )?৳/, weigh: /per kg$/, contact: /^Priced for you$/ };

const open = (page: ReactNode) => render(<MemoryRouter>{page}</MemoryRouter>);

test("how it works: the steps and the last button follow the chosen service", () => {
  open(<HowItWorksV2 />);
  expect(screen.getByRole("link").textContent).toBe("Open Zem Shop →");
  fireEvent.click(screen.getByRole("button", { name: "Zem Auction" }));
  expect(screen.getByText("Win and pay in 3 days")).toBeDefined();
  expect(screen.queryByText("Seller ships")).toBeNull();
  expect(screen.getByRole("link").getAttribute("href")).toBe("/rudezizuze");
});

test("pricing: every kind of item with its way from Japan, as quotes have it", () => {
  open(<PricingV2 />);
  const rows = within(screen.getByRole("table"))
    .getAllByRole("row")
    .slice(1)
    .map((row) => [...row.children].map((cell) => cell.textContent));
  expect(rows).toHaveLength(PRICING_CATEGORIES.length);
  for (const [at, category] of PRICING_CATEGORIES.entries()) {
    const [, shown = ""] = rows[at] ?? [];
    // A category that gets no line counts as "contact" below.
    const line = priceProxyLine(pricing, { priceJpy: 900, quantity: 1, category }, 0.8);
    expect(shown).toMatch(MODES[line?.deliveryMode ?? "contact"]);
    if (line?.deliveryMode === "instant") {
      expect(shown).toContain(formatTakaRounded(line.deliveryBdt ?? 0));
    }
  }
});
