/*
 * Checks where the keyboard focus goes, and what is spoken, after a change of page. One route
 * change comes from a clicked link, the other from typing in a field that stays on the page.
 */
import { cleanup, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { Link, MemoryRouter, Route, Routes, useNavigate } from "react-router";
import { afterEach, beforeEach, expect, test } from "vitest";
import { PageAnnouncer } from "./PageAnnouncer";

function Search() {
  const navigate = useNavigate();
  return <input aria-label="Search" onChange={() => navigate("/lamps")} />;
}

beforeEach(() => {
  render(
    <MemoryRouter>
      <Search />
      <Routes>
        <Route path="/" element={<Link to="/lamps">All lamps</Link>} />
        <Route path="/lamps" element={<h1>Lamps</h1>} />
      </Routes>
      <PageAnnouncer />
    </MemoryRouter>,
  );
});
afterEach(cleanup);

test("the keyboard goes on at a new page's heading, not at the top of the site", async () => {
  expect(document.activeElement).toBe(document.body);
  await userEvent.click(screen.getByText("All lamps"));
  const heading = screen.getByRole("heading", { name: "Lamps" });
  await waitFor(() => expect(document.activeElement).toBe(heading));
  // The heading is focusable only while it holds the focus, so its `tabindex` must be gone once
  // the focus moves on.
  await userEvent.tab({ shift: true });
  expect(heading.hasAttribute("tabindex")).toBe(false);
});

test("who types goes on typing, and hears the new page's name", async () => {
  const field = screen.getByLabelText("Search");
  // The first letter already opens "/lamps"; the others are typed while the new page is there.
  await userEvent.type(field, "lamp");
  const spoken = () => document.querySelector("[aria-live=polite]")?.textContent;
  await waitFor(() => expect(spoken()).toBe("Lamps"));
  expect(document.activeElement).toBe(field);
});
