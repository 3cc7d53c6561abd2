import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { Link, MemoryRouter, Route, Routes } from "react-router";
import { afterEach, expect, test } from "vitest";
import { ChatOrderPage } from "./ChatOrderPage";

const TOKEN = "link-of-shila-to-her-order";

const order = { kind: "proxy", buyerId: "chat_shila", itemTitle: "Telescope", totalBdt: 9_000 };

backend.documents.setAll([
  ["v4Orders/telescope", { ...order, status: "awaiting_bkash_confirmation" }],
  [`chatOrderLinks/${TOKEN}`, { orderIds: ["telescope"], name: "Shila" }],
]);

afterEach(cleanup);

test("the page follows the order, and another link shows nothing of it", async () => {
  localStorage.setItem("zemora_lang", "en");
  render(
    <MemoryRouter initialEntries={[`/o/${TOKEN}`]}>
      <Link to="/o/link-that-staff-never-sent">Another link</Link>
      <Routes>
        <Route path="/o/:token" element={<ChatOrderPage />} />
      </Routes>
    </MemoryRouter>,
  );
  await screen.findByText("Waiting for payment");
  backend.store.write((batch) => batch.update("v4Orders/telescope", { status: "confirmed" }));
  // The customer comes back from the app in which she has paid.
  document.dispatchEvent(new Event("visibilitychange"));
  await screen.findByText("Paid — Zemora is buying it in Japan");
  await screen.findByText(/^Payment received\./);

  await userEvent.click(screen.getByRole("link", { name: "Another link" }));
  await screen.findByText("We couldn't open this order");
  expect(screen.queryByText("Telescope")).toBeNull();
});
