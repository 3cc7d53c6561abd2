/*
 * Renders the seller page under its route with stored lots and reviews, and checks what a visitor
 * sees. One test sorts, changes page and opens the ratings of a seller who has lots; the other
 * opens a seller id with no data. The data is written once when the module loads, and both tests
 * only read it.
 */
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { MemoryRouter, Route, Routes, useLocation } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { openLot } from "../../../backend/testing/auction";
import { AuctionSellerPage } from "./AuctionSellerPage";

backend.store.write((batch) => {
  // One lot more than fits on a page of 50, so the second page holds a single lot.
  for (let at = 0; at < 51; at++) {
    // Bids rise with the number, from 1,000 to 1,050. In ascending order "Camera 50" therefore
    // comes last, alone on page 2.
    const fields = { title: `Camera ${at}`, currentBidBdt: 1_000 + at };
    batch.set(`v4AuctionListings/camera-${at}`, openLot(fields));
  }
  batch.set("v4AuctionListings/sold", openLot({ status: "sold" }));
  batch.set("v4AuctionListings/secret", openLot({ status: "draft", title: "Not for you" }));
  // Ratings of 5 and 2 make one positive review out of two, hence the 50% expected below.
  const review = { sellerId: "tanvir", itemTitle: "Camera", createdAt: 1 };
  batch.set("v4Reviews/1", { ...review, rating: 5, comment: "Very good" });
  batch.set("v4Reviews/2", { ...review, rating: 2 });
});

/**
 * A memory router leaves the browser's address alone, so the query is printed for the test to
 * read.
 */
const Address = () => <p data-testid="address">{useLocation().search}</p>;

const open = (path: string) =>
  render(
    <MemoryRouter initialEntries={[`/rudezizuze/seller/${path}`]}>
      <Routes>
        <Route path="/rudezizuze/seller/:sellerId" element={<AuctionSellerPage />} />
      </Routes>
      <Address />
    </MemoryRouter>,
  );

beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
});
afterEach(cleanup);

test("a visitor leafs through a seller's lots, and finds what buyers say", async () => {
  open("tanvir?sort=price_asc&page=2");
  await screen.findByText("51–51 of 51 lots");
  expect(screen.getByRole("link", { name: /Camera 50/ })).toBeDefined();
  expect(screen.getByText("1 sold")).toBeDefined();
  expect(screen.getByText("✔ Zemora-approved seller")).toBeDefined();
  expect(screen.queryByText("Not for you")).toBeNull();

  await userEvent.selectOptions(screen.getByLabelText("Sort"), "price_desc");
  // A new order also drops the page from the address, so the list starts again at lot 1.
  expect(screen.getByTestId("address").textContent).toBe("?sort=price_desc");
  await screen.findByText("1–50 of 51 lots");

  expect(screen.getByText("50% positive")).toBeDefined();
  await userEvent.click(screen.getByRole("button", { name: "Ratings (2)" }));
  await screen.findByText("Very good");
});

test("a made-up seller has neither lots nor Zemora's approval", async () => {
  open("nobody");
  await screen.findByText("No lots open right now");
  expect(screen.queryByText("✔ Zemora-approved seller")).toBeNull();
});
