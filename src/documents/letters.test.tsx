/*
 * Checks what customers and staff read in the letters, by calling the real letter builders with
 * the e-mail transport replaced by a mock. A test triggers a send function, then `read` parses the
 * HTML handed to the mock and picks out the recipient, subject, title, text and main button. The
 * mock is shared state, so its recorded calls are cleared before each test. The last test covers
 * the HTML blocks and the offer letter directly, without sending.
 */
import { beforeEach, expect, it, onTestFinished, test, vi } from "vitest";
import {
  type LetterShopRequest,
  sendShopAdminPaymentReceivedEmail,
  sendShopCancelledEmail,
  sendShopDeliveredEmail,
  sendShopInTransitEmail,
  sendShopItemPurchasedEmail,
  sendShopPaymentReceivedEmail,
  sendShopQuoteSentEmail,
} from "../older/shop-request-letters";
import { MAIN_SITE_ORIGIN } from "../platform/settings";
import { buildInfoGrid, buildItemRows, escapeHtml } from "./email-blocks";
import { sendRelayedEmail } from "./email-transport";
import { sendOrderStatusEmail } from "./letters";
import { buildOfferLetter } from "./offer-letter";

// Vitest hoists this call above the imports, so the letter modules get the mock too. The factory
// replaces the whole module with one export: a test of a function that uses `sendOwnEmail` has to
// add that here first.
vi.mock("./email-transport", () => ({ sendRelayedEmail: vi.fn(async () => true) }));

const relay = vi.mocked(sendRelayedEmail);

beforeEach(() => {
  // Clears the recorded calls but keeps the implementation that answers true. Without it,
  // `not.toHaveBeenCalled` would see letters of earlier tests.
  relay.mockClear();
});

/** Returns the readable text of the last letter. */
function read() {
  // The fallback gives empty strings when nothing was sent, so a test fails on its expectation
  // instead of on destructuring.
  const [to, { subject, html }] = relay.mock.lastCall ?? ["", { subject: "", html: "" }];
  // `textContent` ignores `<br>`, which would glue the words around it together. A newline keeps
  // them apart, and the collapsing of white space below turns it into one space.
  const page = new DOMParser().parseFromString(html.replaceAll("<br>", "\n"), "text/html");
  // The main button is recognised only by its inline padding, so a change of that style in the
  // layout makes `link` undefined here.
  const button = [...page.querySelectorAll("a")].find(({ style }) => style.padding === "14px 30px");
  const text = page.body.textContent.replace(/\s+/g, " ");
  return { to, subject, text, title: page.title, link: button?.getAttribute("href") };
}

/**
 * The total is the sum at this rate: 7,612 + 761 + 1,500 + 900 + 150 + 0 = 10,923. The shipping is
 * 1,000 × 0.7612 = 761.2, shown rounded.
 */
const QUOTE = {
  exchangeRate: 0.7612,
  itemPriceJPY: 10_000,
  japanShippingJPY: 1_000,
  carrierFeeBDT: 1_500,
  zemoraFeeBDT: 900,
  zemoraFeePercent: "10%",
  bdDeliveryBDT: 150,
  customsBDT: 0,
  totalBDT: 10_923,
  validUntil: "25 December",
  estimatedDelivery: "10 January",
  notes: "Left < right",
};

/**
 * Subjects show the first eight characters of the id, `Kx81mPq2`, while the tracking link carries
 * all of it.
 */
const REQUEST: LetterShopRequest = {
  id: "Kx81mPq2Zt7w",
  customerEmail: "rina@example.com",
  productName: "Camera",
  status: "pending_quote",
  quote: QUOTE,
};

const TRACKING_PAGE = `${MAIN_SITE_ORIGIN}/shop/track/Kx81mPq2Zt7w`;

test.each<[string, () => Promise<boolean>, subject: string, parts: string[], link?: string]>([
  [
    "a quote",
    () => sendShopQuoteSentEmail(REQUEST, QUOTE),
    "Your Zemora Quote for Order #Kx81mPq2 is Ready",
    ["৳7,612", "৳761", "1 JPY = 0.7612 BDT", "Notes: Left < right"],
    TRACKING_PAGE,
  ],
  [
    "a quote without a rate",
    () => sendShopQuoteSentEmail(REQUEST, { ...QUOTE, exchangeRate: 0 }),
    "Your Zemora Quote for Order #Kx81mPq2 is Ready",
    ["৳6,500", "৳650", "1 JPY = 0.65 BDT"],
  ],
  [
    "a payment",
    () => sendShopPaymentReceivedEmail(REQUEST),
    "Payment Confirmed — Finding Your Traveler #Kx81mPq2",
    ["AMOUNT PAID৳10,923"],
    TRACKING_PAGE,
  ],
  [
    "a purchase",
    () => sendShopItemPurchasedEmail(REQUEST),
    "Item Purchased in Japan! On its way 🇯🇵 #Kx81mPq2",
    ["our carrier in Japan"],
    TRACKING_PAGE,
  ],
  [
    "the way to Bangladesh",
    () => sendShopInTransitEmail({ ...REQUEST, quote: null }),
    "Your item is in transit! Japan → Bangladesh #Kx81mPq2",
    ["TOBangladesh 🇧🇩", "EST. ARRIVALTBD"],
    TRACKING_PAGE,
  ],
  [
    "a delivery",
    () => sendShopDeliveredEmail(REQUEST),
    "Delivered! Your item from Japan has arrived 🎉 #Kx81mPq2",
    ["your address", "RedX"],
    `${MAIN_SITE_ORIGIN}/shop`,
  ],
  [
    "a cancellation before the payment",
    () => sendShopCancelledEmail(REQUEST, ""),
    "Order Cancelled — #Kx81mPq2 | Zemora Shop",
    ["REASONYour order has been cancelled.", "REFUND STATUSN/A"],
  ],
  [
    "a cancellation after it",
    () => sendShopCancelledEmail({ ...REQUEST, status: "item_purchased" }, "Sold out"),
    "Order Cancelled — #Kx81mPq2 | Zemora Shop",
    ["REASONSold out", "REFUND STATUSProcessing (3-5 days)"],
  ],
])("a customer reads of %s", async (_case, send, subject, parts, link) => {
  expect(await send()).toBe(true);
  const letter = read();
  expect(letter).toMatchObject({ to: "rina@example.com", subject });
  for (const part of parts) expect(letter.text).toContain(part);
  // Cases that name no link leave the button unchecked.
  if (link) expect(letter.link).toBe(link);
});

it("tells the team of a payment, but no customer without an address", async () => {
  // The product link has a scheme other than a web address, and the last expectation makes sure
  // that it doesn't become an `href`.
  const request = { ...REQUEST, customerEmail: "", productLink: "javascript:alert(1)" };
  expect(await sendShopPaymentReceivedEmail(request)).toBe(false);
  expect(relay).not.toHaveBeenCalled();
  expect(await sendShopAdminPaymentReceivedEmail(request)).toBe(true);
  const { to, text } = read();
  expect(to).toBe("support@zemora.example");
  expect(text).toContain("Item: ¥10,000 = ৳7,612 JP shipping: ¥1,000 = ৳761");
  expect(relay.mock.lastCall?.[1].html).not.toContain('href="javascript');
});

it("gives the day that it is in Bangladesh", async () => {
  // 18:30 UTC is 00:30 on the next day in Bangladesh, six hours ahead, so 5 March has to read as 6
  // March. Only `Date` is faked, so real timers keep running while the letter is awaited.
  vi.useFakeTimers({ toFake: ["Date"], now: Date.parse("2026-03-05T18:30:00Z") });
  onTestFinished(() => void vi.useRealTimers());
  await sendShopDeliveredEmail(REQUEST);
  expect(read().text).toContain("March 6, 2026");
});

it("names the stage that an older order has reached", async () => {
  // A name of blanks only is trimmed to nothing and greeted as "there".
  const customer = { name: " ", email: "rina@example.com" };
  await sendOrderStatusEmail({ orderNumber: "ZR-ORD-1", customer }, "delivered");
  expect(read()).toMatchObject({
    subject: "DELIVERED ✓ — ZR-ORD-1 | Zemora",
    title: "Delivered!",
    text: expect.stringContaining("Hi there, an update on order ZR-ORD-1: Your order has been"),
  });
});

it("builds its blocks of whatever there is", () => {
  // Text that is already escaped gets escaped again, so callers must escape exactly once. Zero,
  // like null, gives an empty string, whereas 12 gives "12".
  expect([`1 < 2 & "3"`, "&amp;", 12, 0, "", null].map(escapeHtml)).toEqual([
    "1 &lt; 2 &amp; &quot;3&quot;",
    "&amp;amp;",
    "12",
    "",
    "",
    "",
  ]);
  // The grid puts two facts in a row, so three facts need two rows.
  const facts = ["a", "b", "c"].map((value) => ({ label: "Fact", value }));
  expect(buildInfoGrid(facts).match(/<tr>/g)).toHaveLength(2);
  expect(buildItemRows([])).toBe("");

  const offer = { subject: "New", headline: "Two\nlines", subheadline: "", items: [] };
  // The plus sign must be encoded as `%2B`, since a query string reads a bare one as a space. The
  // `&` between the parameters is escaped because the link stands in an attribute.
  const { html } = buildOfferLetter(offer, { email: "a+b@example.com", token: "c" });
  expect(html).toContain("Two<br>lines");
  expect(html).toContain('/unsubscribe?email=a%2Bb%40example.com&amp;token=c"');
});
