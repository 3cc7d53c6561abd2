/*
 * Checks how letters are stored as documents of the "mail" collection, and what `emailProblem`
 * makes of their delivery. The tests share one shop and don't remove their letters, so order
 * matters: the last test needs letters sent by the earlier ones, since an empty collection counts
 * as no problem.
 */
import { afterAll, expect, test } from "vitest";
import { asRecord } from "../../src/lib/records";
import { HOUR_MS } from "../../src/lib/time";
import { openShop } from "../testing/shop";
import { createMailer, emailProblem } from "./email";

const shop = openShop();
afterAll(() => shop.close());
const { send } = createMailer(shop.store);
const letters = () => shop.store.find({ collection: "mail" });

test("hands letters to the platform, with their PDF if that is small enough", () => {
  const letter = { to: "mina@example.com", subject: "Your\nquotation", html: "<p>Hello</p>" };
  send({ ...letter, attachment: { name: "Q-1.pdf", pdf: Buffer.from("%PDF-") } });
  // 2,000,000 bytes exceed the mailer's limit of 600,000, so this letter is stored without its PDF
  // and with a note in the HTML instead.
  send({ ...letter, attachment: { name: "Q-2.pdf", pdf: Buffer.alloc(2_000_000) } });
  const messages = letters().map(({ data }) => data.message as Record<string, unknown>);
  const small = messages.find(({ attachments }) => attachments);
  const large = messages.find(({ attachments }) => !attachments);
  expect(letters()[0]?.data.to).toEqual(["mina@example.com"]);
  expect(small).toMatchObject({
    subject: "Your quotation",
    html: "<p>Hello</p>",
    attachments: [{ filename: "Q-1.pdf", content: "JVBERi0=", encoding: "base64" }],
  });
  expect(large?.html).toContain("too large");
});

test("every letter has a plain text, a sender, an address for answers, and a way to stop it", () => {
  // The title, the hidden block and the link around a mere image must not show up in the plain
  // text. Double spaces shrink to one, entities are decoded, and a link with words keeps its
  // address in angle brackets.
  const html = `<html><head><title>Pay</title></head><body><div hidden>Pay now</div>
    <h1>Pay  ৳1,450</h1><p>Kettle &amp; lamp</p><a href="https://a.example"><img src="logo"></a>
    <a href="https://a.example/pay?a=1&amp;b=2">Pay now</a></body></html>`;
  send({ to: "mina@example.com", subject: "Pay", html });
  const mail = letters().find(({ data }) => asRecord(data.message).subject === "Pay");
  expect(mail?.data).toMatchObject({
    from: expect.stringMatching(/^Zemora <.+@.+>$/),
    replyTo: expect.stringContaining("@"),
    headers: { "List-Unsubscribe": expect.stringMatching(/^<mailto:.+>$/) },
    message: { text: "Pay ৳1,450\nKettle & lamp\nPay now <https://a.example/pay?a=1&b=2>" },
  });
});

test("tells the owners when nobody sends the letters", () => {
  // Only letters at least ten minutes old are judged. Those sent just now are therefore ignored at
  // the present time, but count an hour later.
  const later = Date.now() + HOUR_MS;
  expect(emailProblem(shop.store, Date.now())).toBe("");
  expect(emailProblem(shop.store, later)).toContain("mail extension is missing");
  // Plays the mail extension by noting a result. It marks every letter, so it doesn't matter which
  // one `emailProblem` picks as the latest.
  const note = (delivery: object) =>
    shop.store.write((batch) => {
      for (const { path } of letters()) batch.update(path, { delivery });
    });
  note({ state: "ERROR", error: "535 wrong password" });
  expect(emailProblem(shop.store, later)).toContain("535 wrong password");
  note({ state: "SUCCESS" });
  expect(emailProblem(shop.store, later)).toBe("");
});
