/*
 * Drives the whole enquiry page, from filling in the form to the record that lands in the
 * backend's store. open renders the page at a given address and language, the small helpers find
 * controls by their visible labels, and enquiries reads back what was stored. The tests share one
 * store and one sign-in session, so each must leave both as it found them.
 */
import { cleanup, fireEvent, render, screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signOut } from "firebase/auth";
import { setLogLevel } from "firebase/firestore";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test, vi } from "vitest";
import { SADIA_EMAIL, signInSadia } from "../../../backend/testing/staff";
import { BENGALI_NAMES } from "../../base/bengali-names";
import { LanguageContext } from "../../base/lang";
import { auth } from "../../platform/handles";
import { B2B_FAQ } from "./b2b-facts";
import { ConsultV2 } from "./ConsultV2";

// Hides the platform's own log messages about denied requests.
setLogLevel("silent");
// Array matches in these tests also compare length, so an enquiry left over from one test would
// fail the next. The page is unmounted before the records are deleted.
afterEach(() => {
  cleanup();
  backend.store.write((batch) => {
    for (const { path } of stored()) batch.delete(path);
  });
});

const open = (address = "/consult", lang = "en") =>
  render(
    <LanguageContext value={{ lang, names: BENGALI_NAMES, setLang: vi.fn() }}>
      <MemoryRouter initialEntries={[address]}>
        <ConsultV2 />
      </MemoryRouter>
    </LanguageContext>,
  );

const field = (name: RegExp) => screen.getByLabelText<HTMLInputElement>(name);
/**
 * Sets the whole value in one change event, replacing what the field held, instead of typing it
 * key by key.
 */
const type = (name: RegExp, value: string) => fireEvent.change(field(name), { target: { value } });
const send = () => userEvent.click(screen.getByRole("button", { name: "Send enquiry" }));
const stored = () => backend.store.find({ collection: "consultRequests" });
const enquiries = () => stored().map(({ data }) => data);

test("a guest's enquiry reaches the desk once, and stays in the form until it does", async () => {
  open("/consult?item=Film cameras");
  await send();
  expect(await screen.findByText(/fill in your business name/)).toBeDefined();
  type(/^Business name/, "Akash Traders");
  type(/^Your name/, "Akash Roy");
  // Bengali digits go in here, and the stored phone is expected as +880 1711-000001, with the plus
  // sign, space and hyphen kept.
  type(/^Phone .* WhatsApp/, "+৮৮০ ১৭১১-০০০০০১");
  // Simulates a phone that unloads a page in the background.
  cleanup();
  open("/consult?item=Film cameras");
  expect(field(/^Business name/).value).toBe("Akash Traders");
  // The repeated label switches its choice off again: the list goes from links, to links and
  // sample, to sample alone, which is what the stored services must show.
  for (const help of ["Buy from my links", "Sample before bulk", "Buy from my links"]) {
    await userEvent.click(screen.getByRole("checkbox", { name: help }));
  }

  // While handle returns false the send gets no answer. It has to be restored before the next
  // send, which is expected to succeed.
  const broken = vi.spyOn(backend, "handle").mockReturnValue(false);
  await send();
  expect(await screen.findByText(/^No answer came/)).toBeDefined();
  broken.mockRestore();
  expect(field(/^What do you want/).value).toBe("Film cameras");

  // Two quick clicks must still leave a single record, which the one-element array below checks.
  await userEvent.dblClick(screen.getByRole("button", { name: "Send enquiry" }));
  const received = (await screen.findByText("Enquiry received")).closest("div") as HTMLElement;
  expect(received.textContent).toContain("Thank you, Akash.");
  expect(within(received).getByRole("link").getAttribute("href")).toContain("Film%20cameras");
  expect(enquiries()).toMatchObject([
    {
      customerId: "guest",
      company: "Akash Traders",
      phone: "+880 1711-000001",
      item: "Film cameras",
      services: ["Sample before bulk"],
      status: "new",
    },
  ]);
});

test("whoever is signed in asks in their own name", async () => {
  await signInSadia();
  open();
  expect(field(/^Email/).value).toBe(SADIA_EMAIL);
  type(/^Business name/, "Sadia & Co");
  // The leading space is deliberate: the first word of the name is then empty, so the greeting
  // falls back to "there", while the stored name is expected without the space.
  type(/^Your name/, " Sadia");
  type(/^Phone .* WhatsApp/, "01711000001");
  type(/^What do you want/, "Pens");
  await send();
  expect(await screen.findByText(/^Thank you, there\./)).toBeDefined();
  expect(enquiries()).toMatchObject([{ customerId: "sadia", name: "Sadia", email: SADIA_EMAIL }]);
  // The afterEach hook clears enquiries but not the session, so without this the next test would
  // run as Sadia.
  await signOut(auth);
});

test("who reads Bengali is refused in Bengali, and the desk gets the choices as it knows them", async () => {
  open("/consult?item=Pens", "bn");
  const press = () => userEvent.click(screen.getByRole("button", { name: "পাঠিয়ে দিন" }));
  await press();
  expect(await screen.findByText(/^ব্যবসার নাম, আপনার নাম/)).toBeDefined();
  type(/^ব্যবসার নাম/, "Akash Traders");
  type(/^আপনার নাম/, "আকাশ");
  type(/^ফোন .* WhatsApp/, "01711000001");
  // Options are picked by their Bengali text, yet the stored record must hold the English one, so
  // the desk reads the same values whatever the visitor's language.
  await userEvent.selectOptions(field(/^মাসে কত টাকার অর্ডার/), "৳১–৫ লাখ");
  await userEvent.click(screen.getByRole("checkbox", { name: "আমার লিংক থেকে কেনা" }));
  await press();
  expect(await screen.findByText(/^ধন্যবাদ, আকাশ।/)).toBeDefined();
  expect(enquiries()).toMatchObject([
    { monthlyValue: "৳1–5 lakh", services: ["Buy from my links"] },
  ]);
});

test("search engines get the questions as the page shows them", () => {
  open();
  const records = [...document.querySelectorAll('script[type="application/ld+json"]')].map(
    ({ textContent }) => JSON.parse(textContent ?? ""),
  );
  // The order matters, because records[0] is read as the FAQ further down.
  expect(records.map((record) => record["@type"])).toEqual([
    "FAQPage",
    "BreadcrumbList",
    "Service",
  ]);
  const shown = [...document.querySelectorAll("summary")].map(({ textContent }) => textContent);
  // The plus is the fold sign, which is part of the summary's text.
  expect(shown).toEqual(B2B_FAQ.map(({ q }) => `${q}+`));
  expect(records[0].mainEntity.map(({ name }: { name: string }) => name)).toEqual(
    B2B_FAQ.map(({ q }) => q),
  );
});
