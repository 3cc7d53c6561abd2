/*
 * Tests the calls to Meta against a local server that plays its Graph API. A test puts patterns
 * with answers in `answers`, calls the code with `sender`, whose origin is that server, and then
 * checks the result or the requests noted in `asked`. Both lists are emptied before each test, but
 * the shop's store is shared and keeps what earlier tests wrote.
 */
import { afterAll, beforeEach, expect, test } from "vitest";
import { DAY_MS } from "../../src/lib/time";
import { parseFields, readText, sendJson } from "../http";
import { serve } from "../testing/serve";
import { openShop } from "../testing/shop";
import { readFacebookReviews } from "./facebook-reviews";
import { connectWhatsApp, metaSender, nameOnMeta, sendByMeta } from "./meta";

type Asked = { address: string; token: string | undefined; body: unknown };
const asked: Asked[] = [];
/**
 * The first pattern that matches wins, so order matters. An address that matches none gets an
 * empty object with status 404, which `askMeta` turns into an error.
 */
const answers: [address: RegExp, answer: unknown, status?: number][] = [];

/** Plays Meta's Graph API. */
const graph = await serve({
  matches: () => true,
  async handle({ request, response, url }) {
    const text = await readText(request);
    const address = decodeURIComponent(url.pathname + url.search);
    asked.push({ address, token: request.headers.authorization, body: text && parseFields(text) });
    const [, answer, status] = answers.find(([known]) => known.test(address)) ?? [null, {}, 404];
    sendJson(response, answer, status);
  },
});
const shop = openShop();
afterAll(() => {
  graph.stop();
  shop.close();
});
beforeEach(() => {
  asked.length = 0;
  answers.length = 0;
});

/**
 * The WhatsApp token differs from the general one, so that a test can tell which of them a request
 * carried.
 */
const sender = {
  origin: `http://127.0.0.1:${graph.port}`,
  token: "s3cret",
  whatsApp: { token: "own-token", numberId: "400" },
};
const toMina = { externalId: "8801711000001", text: "Your parcel\nis here." };

test("sends a WhatsApp message, and a template after 24 hours", async () => {
  answers.push([/^\/400\/messages/, { messages: [{ id: "wamid.1" }] }]);
  const message = { ...toMina, channel: "whatsapp" } as const;
  expect(await sendByMeta(message, sender)).toBe("wamid.1");
  await sendByMeta({ ...message, template: { name: "update", lang: "bn" } }, sender);
  // The lengths have to match too, so each call has sent exactly one request. The line break stays
  // in the plain message, but is a space in the template.
  expect(asked).toMatchObject([
    { token: "Bearer own-token", body: { to: toMina.externalId, text: { body: toMina.text } } },
    {
      body: {
        type: "template",
        template: {
          name: "update",
          language: { code: "bn" },
          components: [{ parameters: [{ text: "Your parcel is here." }] }],
        },
      },
    },
  ]);
});

test("answers on Messenger, and passes on Meta's reason when it refuses", async () => {
  const message = { ...toMina, channel: "messenger" } as const;
  answers.push([/\/messages/, { message_id: "m_1" }]);
  expect(await sendByMeta(message, sender)).toBe("m_1");
  expect(asked[0]?.body).toMatchObject({ recipient: { id: toMina.externalId } });
  // Replaces the entry, because one added behind it would never be reached.
  answers[0] = [/\/messages/, { error: { message: "This person isn't available." } }, 400];
  await expect(sendByMeta(message, sender)).rejects.toThrow("This person isn't available.");
});

test("completes Meta's sign-up, after which the number sends with its own token", async () => {
  answers.push(
    [/^\/oauth\/access_token/, { access_token: "new-token" }],
    [/^\/7\/phone_numbers/, { data: [{ id: "500" }] }],
    [/^\/(7\/subscribed_apps|500\/smb_app_data)/, { success: true }],
  );
  // With an empty `phoneNumberId`, the number is looked up in the account, which gives 500. The
  // last address is asked twice, for `smb_app_state_sync` and then for `history`.
  await connectWhatsApp(shop.store, { code: "c0de", wabaId: "7", phoneNumberId: "" }, sender);
  expect(asked.map(({ address }) => address)).toEqual([
    "/oauth/access_token",
    "/7/subscribed_apps",
    "/7/phone_numbers",
    "/500/smb_app_data",
    "/500/smb_app_data",
  ]);
  expect(metaSender(shop.store).whatsApp).toEqual({ token: "new-token", numberId: "500" });

  answers[0] = [/^\/oauth\/access_token/, { error: { message: "c0de is used" } }, 400];
  const again = connectWhatsApp(
    shop.store,
    { code: "c0de", wabaId: "7", phoneNumberId: "" },
    sender,
  );
  await expect(again).rejects.toThrow("has not accepted");
});

test("a customer who hides their name has none", async () => {
  answers.push([/^\/77\?fields=name/, { name: "Rafi" }]);
  expect(await nameOnMeta("77", sender)).toBe("Rafi");
  // No answer is set for 78, so `askMeta` throws on the 404, and `nameOnMeta` turns that into an
  // empty name.
  expect(await nameOnMeta("78", sender)).toBe("");
});

test("reads all reviews of the Facebook page, once a day", async () => {
  const review = (recommendation_type: string, review_text?: string) => ({
    recommendation_type,
    review_text,
    created_time: "2027-01-01T00:00:00+0000",
    reviewer: { name: "Mina" },
  });
  // The second page comes first, because an address with both `/ratings` and `after=next` would
  // otherwise get the first page again.
  answers.push(
    [/after=next/, { data: [review("negative", "Late")] }],
    [
      /\/ratings/,
      {
        data: [review("positive", "Good"), review("positive")],
        paging: { next: "https://…", cursors: { after: "next" } },
      },
    ],
    [/fields=overall_star_rating/, { overall_star_rating: 4.7, rating_count: 3 }],
  );
  const now = Date.now();
  await readFacebookReviews(shop.store, now, sender);
  // The positive review without a text counts in `recommend`, but isn't listed.
  expect(shop.store.get("socialReviews/facebook")).toMatchObject({
    rating: 4.7,
    ratingCount: 3,
    recommend: 2,
    notRecommend: 1,
    reviews: [{ name: "Mina", text: "Good" }, { text: "Late" }],
  });
  // One millisecond short of a day, nothing more is asked: the three requests are those of the
  // first reading.
  await readFacebookReviews(shop.store, now + DAY_MS - 1, sender);
  expect(asked).toHaveLength(3);
});
