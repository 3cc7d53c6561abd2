/*
 * Drives the whole landing page against a back end that holds real accounts and affiliate records,
 * so sign-in, the form and the settings are tested together. Accounts and records are written
 * once, when the module loads, and the tests then run in order on the same store. After each test
 * only the rendered page, the session storage and the sign-in are cleared here.
 */
import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
import { auth } from "../../platform/handles";
import { AffiliateLandingPage } from "./AffiliateLandingPage";

for (const uid of ["mina", "rafi", "sumi"]) {
  // Top-level await makes the accounts exist before any test runs. The third member, sumi, gets no
  // affiliate record, which makes her the first-time applicant.
  await backend.accounts.create({ uid, email: `${uid}@example.com`, password: "secret" });
}
backend.store.write((batch) => {
  // A paused member still counts as joined: the tests below expect the code and the dashboard
  // links for her.
  batch.set("affiliates/mina", { status: "paused", code: "MINA" });
  batch.set("affiliates/rafi", {
    status: "rejected",
    rejectReason: "Please add your page.",
    name: "Rafi",
    phone: "01711000009",
    payoutMethod: "bkash",
    bkash: "01711000009",
  });
});

afterEach(async () => {
  // Unmounting comes first, so the sign-out below does not update a page that is still on screen.
  cleanup();
  sessionStorage.clear();
  await signOut(auth);
});

/**
 * The act wrapper lets a page that is already open finish its re-render after the sign-in.
 */
const signIn = (uid: string) =>
  act(() => signInWithEmailAndPassword(auth, `${uid}@example.com`, "secret"));

const open = () =>
  render(
    <MemoryRouter initialEntries={["/affiliate"]}>
      <AffiliateLandingPage />
    </MemoryRouter>,
  );

const typedIn = (label: string) => screen.getByLabelText<HTMLInputElement>(label).value;
const press = (name: string) => fireEvent.click(screen.getByRole("button", { name }));

test("a member asks to join, and reads what the back end refuses", async () => {
  open();
  const link = await screen.findByRole("link", { name: "Sign in to join" });
  expect(link.getAttribute("href")).toBe("/sign-in?returnTo=%2Faffiliate");
  await signIn("sumi");
  fireEvent.change(await screen.findByLabelText("Your name"), { target: { value: "Sumi" } });
  press("Send my request");
  // The phone is still empty, so the request is refused. The name must survive that refusal.
  expect((await screen.findByRole("alert")).textContent).not.toBe("");
  expect(typedIn("Your name")).toBe("Sumi");

  fireEvent.change(screen.getByLabelText("Phone / WhatsApp"), { target: { value: "01711000001" } });
  press("Send my request");
  // Both clicks fire before anything is awaited, so the second can land while the first request is
  // under way.
  press("Send my request");
  await screen.findByText("We got your request");
  expect(backend.store.get("affiliates/sumi")).toMatchObject({ status: "pending", name: "Sumi" });
});

test("nothing that one member was shown is left for the next", async () => {
  await signIn("rafi");
  open();
  await screen.findByText("Last time: Please add your page.");
  expect([typedIn("Your name"), typedIn("bKash number")]).toEqual(["Rafi", "01711000009"]);
  // The page stays mounted across the change of user, so state left over from rafi would show up
  // under mina.
  await act(() => signOut(auth));
  await signIn("mina");
  await screen.findByText("You are a Zem Affiliate — code MINA");
  // One link is in the opening section, the other in the join panel.
  expect(screen.getAllByRole("link", { name: "Open my dashboard" })).toHaveLength(2);
  expect(document.body.textContent).not.toContain("Please add your page.");
});

test("the page follows the programme's settings", async () => {
  backend.store.write((batch) =>
    batch.set("config/affiliate", { windowDays: 10, capPerItemBdt: 0, newCustomerBonusBdt: 0 }),
  );
  await signIn("mina");
  open();
  await screen.findByText("Everything they buy within 10 days counts.");
  const text = document.body.textContent ?? "";
  expect(text.match(/within 7 days/g)).toBeNull();
  // A cap and a bonus of 0 must remove their wording altogether, not print a zero amount.
  expect(text).not.toMatch(/per item|bonus| Plus /);
});
