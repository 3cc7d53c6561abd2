/*
 * Checks who may send which letter, and what the letter then contains, by calling the app's own
 * functions and reading the outbox of the global `backend`. The accounts are created once, before
 * the tests, and shared by them. Each test signs in or out for itself before it sends, so it
 * doesn't depend on who was signed in last. Where the number of letters matters, it is compared
 * with a count taken earlier in the same test.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { signInWithEmail } from "../account/sign-in";
import { auth } from "../platform/handles";
import { OWNER_EMAILS } from "../platform/settings";
import { sendContactForm, sendOrderReceivedEmail } from "./customer-notes";
import { sendMarketingCampaign } from "./email-transport";
import { sendAdminInviteEmail, sendBroadcastEmail, sendQuotationEmailAdmin } from "./letters";

const OWNER = OWNER_EMAILS[0] ?? "";
const CUSTOMER = "a@example.com";
const STRANGER = "b@example.com";

for (const email of [OWNER, CUSTOMER]) {
  await backend.accounts.create({ email, password: "secret", emailVerified: true });
}
// Stays unverified, for the check that such an account can't write even to its own address.
await backend.accounts.create({ email: STRANGER, password: "secret", emailVerified: false });

/**
 * Relies on the outbox listing the latest letter first.
 */
const newestLetter = () => backend.outbox.list()[0];

/**
 * The role's name contains markup and an ampersand to show that the HTML escapes them while the
 * subject, which is plain text, keeps them as typed.
 */
const invitation = {
  to: "new@example.com",
  roleName: "<b>Sales & more</b>",
  inviteUrl: "https://zemora.example/admin/accept-invite?token=abc",
  invitedBy: "Zemora Admin",
};

// Keeps expected failures out of the test output and lets the tests read what was logged.
beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
});

test("staff send invitations, and what people typed stays text", async () => {
  await signInWithEmail(OWNER, "secret");
  expect(await sendAdminInviteEmail(invitation)).toBe(true);

  const letter = newestLetter();
  expect(letter?.subject).toBe("You've been invited to the Zemora team — <b>Sales & more</b>");
  expect(letter?.html).toContain(
    "Zemora Admin invited you to join the Zemora admin team as &lt;b&gt;Sales &amp; more&lt;/b&gt;.",
  );
  expect(letter?.html).toContain(`href="${invitation.inviteUrl}"`);
});

test("a quotation travels with its PDF", async () => {
  await signInWithEmail(OWNER, "secret");
  const sent = await sendQuotationEmailAdmin({
    to: "rina@example.com",
    customerName: "  ",
    quoteNumber: "ZR-20250114-4821",
    grandTotalBDT: 12_345.6,
    itemCount: 2,
    validityLabel: "3 days",
    pdfBase64: btoa("%PDF-1.3"),
    pdfFileName: "Zemora-Quotation-ZR-20250114-4821.pdf",
  });
  expect(sent).toBe(true);
  const letter = newestLetter();
  expect(letter?.attached).toBe("Zemora-Quotation-ZR-20250114-4821.pdf");
  // The PDF was sent as base64 and must come out as the original text.
  expect(String(backend.outbox.attachmentOf(letter?.id ?? 0))).toBe("%PDF-1.3");
  // A name of blanks is greeted as "there" in both languages, and 12,345.6 is shown rounded to
  // whole Taka. The `s` flag lets the pattern run across line breaks.
  expect(letter?.html).toMatch(/Hi there, .*প্রিয় there, .*৳12,346/s);
});

test("other people write to themselves at most, and only where they are known", async () => {
  const before = backend.outbox.list().length;
  await signInWithEmail(CUSTOMER, "secret");
  expect(await sendAdminInviteEmail(invitation)).toBe(false);
  expect(vi.mocked(console.error).mock.calls[0]?.[0]).toMatch(
    /^\[email\] relay FAILED \(purpose "admin_notify" → "new@/,
  );
  expect(await sendBroadcastEmail(STRANGER, "News", "Hello")).toBe(false);
  expect(await sendMarketingCampaign([{ to: STRANGER, html: "<p>Buy!" }], "News")).toBeNull();
  // Shows that the null came from a refusal by the worker and not from a missing token, which
  // would log another message.
  expect(vi.mocked(console.error).mock.lastCall?.[0]).toMatch(/\(HTTP 403\)/);
  // Anyone can register with somebody else's address.
  await signInWithEmail(STRANGER, "secret");
  // Here the recipient is the sender's own address, so what stands in the way is that it isn't
  // verified.
  expect(await sendBroadcastEmail(STRANGER, "News", "Hello")).toBe(false);
  // None of the four refused attempts may leave a letter behind.
  expect(backend.outbox.list()).toHaveLength(before);

  await signInWithEmail(CUSTOMER, "secret");
  expect(await sendBroadcastEmail(CUSTOMER, "News", "1 < 2\nBye")).toBe(true);
  expect(newestLetter()).toMatchObject({
    to: CUSTOMER,
    html: expect.stringContaining("1 &lt; 2<br>Bye"),
  });
});

test("a campaign reaches everybody who agrees to it once, however often it is sent", async () => {
  await signInWithEmail(OWNER, "secret");
  // "a" and "c" agree to marketing and "b" doesn't; "d", used below, has no record at all.
  backend.store.write((batch) => {
    for (const name of ["a", "b", "c"]) {
      batch.set(`subscribers/${name}@example.com`, { marketingConsent: name !== "b" });
    }
  });
  // An empty name gives an empty address, for a recipient that can't be reached.
  const letters = (...names: string[]) =>
    names.map((name) => ({ to: name && `${name}@example.com`, html: "<p>Hi" }));
  const before = backend.outbox.list().length;
  const send = (recipients: ReturnType<typeof letters>) =>
    sendMarketingCampaign(recipients, "New bags", "bags");

  // "A" is accepted as the subscriber "a" despite the capital letter; the empty address is the one
  // failure.
  expect(await send(letters("A", ""))).toEqual({ sent: 1, total: 2, failed: 1, before: 0 });
  // The list was made before somebody unsubscribed, and has an address that never subscribed.
  const outcome = { sent: 2, total: 4, failed: 2, before: 1 };
  // "a" already has this campaign, so just "c" gets a letter now. `sent` is still 2, as it
  // includes the earlier one in `before`; "b" and "d" fail.
  expect(await send(letters("a", "b", "c", "d"))).toEqual(outcome);
  // One letter from each of the two calls.
  expect(backend.outbox.list()).toHaveLength(before + 2);

  const test = [{ to: OWNER, html: "<p>Hi" }];
  // Without a campaign name nothing is remembered, so the same letter goes out both times.
  for (const sent of [1, 1]) {
    expect(await sendMarketingCampaign(test, "[TEST] New bags")).toMatchObject({ sent });
  }
  await auth.signOut();
  // A guest has no token, so the function returns before it calls the worker.
  expect(await send(letters("c"))).toBeNull();
});

test("guests reach the team, which can answer them", async () => {
  await auth.signOut();
  const form = { name: "Karim", email: "karim@example.com", subject: "Wholesale", message: "Hi" };
  expect(await sendContactForm(form)).toBe(true);
  // The form's own address appears as a link in the letter, which is how the team can answer.
  expect(newestLetter()).toMatchObject({
    to: "support@zemora.example",
    subject: "New message from Karim",
    links: ["mailto:karim@example.com"],
  });
});

test("an order of the older checkout is confirmed to its own customer, once", async () => {
  await auth.signOut();
  const customer = { name: "Rina", email: "rina@example.com", mobile: "01711000001" };
  const order = { orderNumber: "ZR-ORD-1", customer, items: [{}, {}], grandTotalBDT: 4_200 };
  backend.store.write((batch) => batch.set("orders/o1", order));
  const before = backend.outbox.list().length;

  const stranger = { ...customer, email: "victim@example.com" };
  // The address differs from the one in the stored order, so nothing is sent.
  expect(await sendOrderReceivedEmail({ ...order, customer: stranger })).toBe(false);
  // The total of 1 is ignored: the letter below shows ৳4,200 from the stored order.
  expect(await sendOrderReceivedEmail({ ...order, grandTotalBDT: 1 })).toBe(true);
  // A repeated call still reports success, but the count below proves that it adds no second
  // letter.
  expect(await sendOrderReceivedEmail(order)).toBe(true);
  expect(backend.outbox.list()).toHaveLength(before + 1);
  expect(newestLetter()).toMatchObject({
    to: customer.email,
    html: expect.stringContaining("৳4,200"),
  });
  // Anyone can order under another person's address.
  expect(newestLetter()?.html).not.toContain(customer.name);
});
