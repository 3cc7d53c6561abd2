import { setLogLevel } from "firebase/firestore";
import { beforeEach, expect, test, vi } from "vitest";
import { Time } from "../../../backend/platform/values";
import { signInOwner, signInSadia } from "../../../backend/testing/staff";
import { B2B_ACCOUNT } from "./account";
import {
  createAccountFromEnquiry,
  newB2BAccountId,
  newB2BOrderId,
  saveB2BAccount,
  saveB2BOrder,
  setEnquiryStatus,
} from "./change-business";
import { toBusinessEnquiry } from "./enquiry";
import { B2B_ORDER } from "./order";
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
const readAccount = (id: string) => ({ ...B2B_ACCOUNT(store.get(`b2bAccounts/${id}`)), id });
const terms = (yenRate: number) => ({ ...DEFAULT_B2B_TERMS, yenRate });
const account = { ...B2B_ACCOUNT({ company: " Akash Traders " }), terms: terms(0.8) };
const order = { ...B2B_ORDER({ company: "Akash Traders" }) };

// The platform says in its own words, too, what it has refused.
setLogLevel("silent");

beforeEach(async () => {
  store.write((batch) => batch.set("consultRequests/pens", enquiry));
  await signInOwner();
});

test("an enquiry becomes one account, however often it is asked for", async () => {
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

test("the history of terms keeps what a colleague has agreed meanwhile", async () => {
  const id = newB2BAccountId();
  await saveB2BAccount(id, account, null);
  await saveB2BAccount(id, account, null);
  const opened = readAccount(id);
  expect(opened).toMatchObject({ company: "Akash Traders", termsHistory: [{ by: "owner" }] });

  await saveB2BAccount(id, { ...opened, terms: terms(0.81) }, opened.terms);
  await saveB2BAccount(id, { ...opened, city: " Sylhet " }, opened.terms);
  expect(readAccount(id)).toMatchObject({ city: "Sylhet", terms: { yenRate: 0.81 } });
  await saveB2BAccount(id, { ...opened, terms: terms(0.82) }, opened.terms);
  const rates = () => readAccount(id).termsHistory.map((change) => change.terms.yenRate);
  expect(rates()).toEqual([0.82, 0.81, 0.8]);

  for (let rate = 1; rate <= 20; rate += 1) {
    await saveB2BAccount(id, { ...opened, terms: terms(rate) }, opened.terms);
  }
  expect(rates()).toEqual(Array.from({ length: 20 }, (_, at) => 20 - at));
});

test("a quote gets a number that no other has, and keeps it", async () => {
  const taken = Uint8Array.of(1, 2, 3, 4);
  store.write((batch) => batch.set("b2bOrders/older", { ref: "B2B-1234" }));
  const draw = vi.spyOn(crypto, "getRandomValues");
  const id = newB2BOrderId();
  draw.mockImplementationOnce((bytes) => {
    (bytes as Uint8Array).set(taken);
    return bytes;
  });
  const saved = await saveB2BOrder(id, order);
  draw.mockRestore();
  const { ref } = B2B_ORDER(store.get(`b2bOrders/${id}`));
  expect(ref).toMatch(/^B2B-[0-9A-Z]{4}$/);
  expect(ref).not.toBe("B2B-1234");
  expect(saved).toMatchObject({ ok: true, data: { ref } });
  expect(await saveB2BOrder(id, { ...order, paidBdt: 900 })).toMatchObject({ data: { ref } });
  expect(store.get(`b2bOrders/${id}`)).toMatchObject({ ref, paidBdt: 900 });
});

test("only owners change the desk", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  await signInSadia();
  const reason = "Only a master admin can change the B2B desk.";
  expect(await setEnquiryStatus("pens", "agreed")).toMatchObject({ ok: false, reason });
  expect(await saveB2BAccount("new", account, null)).toMatchObject({ ok: false, reason });
});
