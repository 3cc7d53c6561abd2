/*
 * Runs the saving functions of the B2B desk as a signed-in owner and checks both their results and
 * the documents left in the store. The main concern is work that overlaps: a request that is
 * repeated, or an edit that starts from a record which has changed since it was opened. Such edits
 * are made with editOf from an old copy, and must keep what was saved in between or report a
 * conflict.
 */
import { setLogLevel } from "firebase/firestore";
import { beforeEach, expect, test, vi } from "vitest";
import { Time } from "../../../backend/platform/values";
import { signInOwner, signInSadia } from "../../../backend/testing/staff";
import { editOf } from "../../lib/record-edit";
import { B2B_ACCOUNT, type B2BAccountFields } from "./account";
import {
  changeB2BAccount,
  changeB2BOrder,
  createAccountFromEnquiry,
  createB2BAccount,
  createB2BQuote,
  newB2BAccountId,
  newB2BOrderId,
  setEnquiryStatus,
} from "./change-business";
import { toBusinessEnquiry } from "./enquiry";
import { B2B_ORDER } from "./order";
import { QUOTE_DRAFT, type QuoteDraft } from "./quote-draft";
import { DEFAULT_B2B_TERMS } from "./terms";

const enquiry = {
  company: "",
  name: "Akash",
  phone: "01711000001",
  item: "Pens",
  status: "new",
  createdAt: new Time(1),
};
const { store } = backend;
/**
 * The id is added by hand because the stored document doesn't hold it.
 */
const readAccount = (id: string) => ({ ...B2B_ACCOUNT(store.get(`b2bAccounts/${id}`)), id });
const terms = (yenRate: number) => ({ ...DEFAULT_B2B_TERMS, yenRate });
/**
 * The spaces around the company are there to show that saving trims them.
 */
const account = { ...B2B_ACCOUNT({ company: " Akash Traders " }), terms: terms(0.8) };

// Hides the platform's own log messages about refused writes.
setLogLevel("silent");

beforeEach(async () => {
  store.write((batch) => batch.set("consultRequests/pens", enquiry));
  await signInOwner();
});

test("an enquiry becomes one account, however often it is asked for", async () => {
  // Both calls pass the enquiry as it was at first, without an account. The second finds the
  // account only because the transaction reads the stored enquiry again.
  const ask = () => createAccountFromEnquiry(toBusinessEnquiry("pens", enquiry));
  const [first, second] = [await ask(), await ask()];
  expect(first).toEqual(second);
  const id = first.ok ? first.data : "";
  expect(readAccount(id)).toMatchObject({
    company: "Akash",
    contactName: "Akash",
    status: "negotiating",
    enquiryId: "pens",
    terms: DEFAULT_B2B_TERMS,
    termsHistory: [],
    createdBy: "owner",
  });
  expect(store.get("consultRequests/pens")).toMatchObject({ accountId: id, status: "contacted" });
});

test("the history of terms tells of each change, and keeps a colleague's", async () => {
  const id = newB2BAccountId();
  await createB2BAccount(id, account);
  // Writes the same document anew with a history of one entry, so the repeat adds no second entry.
  await createB2BAccount(id, account);
  const opened = readAccount(id);
  expect(opened).toMatchObject({ company: "Akash Traders", termsHistory: [{ by: "owner" }] });
  // Each edit starts from the account as first opened, like a page left open while others save.
  const change = (changes: Partial<B2BAccountFields>) =>
    changeB2BAccount(id, editOf(opened, { ...opened, ...changes }));

  await change({ terms: terms(0.81), phone: "01711000001" });
  // This edit still knows the old phone and rate. Only the city differs from the opened copy, so
  // the other two must survive.
  await change({ city: " Sylhet " });
  expect(readAccount(id)).toMatchObject({
    city: "Sylhet",
    phone: "01711000001",
    terms: { yenRate: 0.81 },
  });
  // The opened copy has 0.8 and the store 0.81, so asking for 0.82 is a conflict and the stored
  // value is reported.
  const conflicts = [{ path: ["terms", "yenRate"], value: 0.81 }];
  expect(await change({ terms: terms(0.82) })).toMatchObject({
    ok: false,
    meanwhile: { conflicts },
  });
  // Only the notes differ from the opened copy, so the stored rate of 0.81 stays and is recorded
  // again with the new notes.
  await change({ terms: { ...opened.terms, notes: "Pays late" } });
  const rates = () => readAccount(id).termsHistory.map((agreed) => agreed.terms.yenRate);
  // Newest first: the notes, the change to 0.81 and the creation at 0.8. The city and the refused
  // 0.82 left no entry.
  expect(rates()).toEqual([0.81, 0.81, 0.8]);

  for (let rate = 1; rate <= 20; rate += 1) {
    // Reads the account afresh, so that no round conflicts with the one before.
    const now = readAccount(id);
    await changeB2BAccount(id, editOf(now, { ...now, terms: terms(rate) }));
  }
  // The 3 earlier entries and 20 new ones exceed the limit of 20, so the oldest 3 drop out and the
  // rates 20 down to 1 remain.
  expect(rates()).toEqual(Array.from({ length: 20 }, (_, at) => 20 - at));
});

test("a quote gets a number that no other has, and keeps it", async () => {
  const taken = Uint8Array.of(1, 2, 3, 4);
  store.write((batch) => batch.set("b2bOrders/older", { ref: "B2B-1234" }));
  const draft = QUOTE_DRAFT({ id: newB2BOrderId(), status: "quote" });
  // The draft's id is drawn before this spy exists, so it can't use up the one forced draw. Later
  // draws are real again.
  const draw = vi.spyOn(crypto, "getRandomValues");
  draw.mockImplementationOnce((bytes) => {
    (bytes as Uint8Array).set(taken);
    return bytes;
  });
  const quote = { draft, company: "Akash Traders", terms: terms(0.8) };
  const saved = await createB2BQuote(quote);
  draw.mockRestore();
  const { ref } = B2B_ORDER(store.get(`b2bOrders/${draft.id}`));
  expect(ref).toMatch(/^B2B-[0-9A-Z]{4}$/);
  expect(ref).not.toBe("B2B-1234");
  expect(saved).toMatchObject({ ok: true, data: ref });
  // The stored number is reused, so a repeated save draws no new one.
  expect(await createB2BQuote(quote)).toMatchObject({ data: ref });
});

test("a note takes back neither a payment nor a price that a colleague has written down", async () => {
  const id = newB2BOrderId();
  const lines = [{ name: "Pen", qty: 10, unitJpy: 100 }];
  const draft = QUOTE_DRAFT({ id, lines, status: "confirmed", paidBdt: 100 });
  await createB2BQuote({ draft, company: "Akash Traders", terms: terms(1) });
  const change = (changes: Partial<QuoteDraft>) =>
    changeB2BOrder({ id, ref: "" }, editOf(draft, { ...draft, ...changes }));
  const dearer = QUOTE_DRAFT({ lines: [{ name: "Pen", qty: 10, unitJpy: 150 }] }).lines;
  await change({ paidBdt: 600, lines: dearer });
  await change({ note: "Call on Friday" });
  // The note's edit starts from the first draft, with 100 yen a pen and 100 paid. The total must
  // come from the stored lines: 10 pens at 150 yen and a rate of 1 make 1,500.
  expect(store.get(`b2bOrders/${id}`)).toMatchObject({
    paidBdt: 600,
    note: "Call on Friday",
    quote: { totalBdt: 1_500 },
  });
  expect(await change({ paidBdt: 300 })).toMatchObject({
    meanwhile: { conflicts: [{ path: ["paidBdt"], value: 600 }] },
  });
});

test("only owners change the desk", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  await signInSadia();
  const reason = "Only a master admin can change the B2B desk.";
  expect(await setEnquiryStatus("pens", "agreed")).toMatchObject({ ok: false, reason });
  expect(await createB2BAccount("new", account)).toMatchObject({ ok: false, reason });
});
