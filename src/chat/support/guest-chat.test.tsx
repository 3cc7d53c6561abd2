/*
 * Tests how replies from `fetch` become chat results and how requests for a chat are addressed. A
 * spy stands in for `fetch`, so the modules between these functions and the network run for real.
 * In each test a reply is queued first, then a chat function is called and its result or the
 * requested address is compared.
 */
import { beforeEach, expect, type MockInstance, test, vi } from "vitest";
import { fetchGuestChat, sendGuestChatMessage, startGuestChat } from "./guest-chat";

const NETWORK = "Network error — please try again.";
const UNCLEAR = "Something went wrong. Please try again.";

let fetched: MockInstance<typeof fetch>;
const answer = (status: number, body: string) =>
  fetched.mockResolvedValueOnce(new Response(body, { status }));

beforeEach(() => {
  fetched = vi.spyOn(globalThis, "fetch");
});

// `toMatchObject` compares only the fields listed, so the 404 row checks nothing but `code`. The
// 500 row shows that the HTTP status outweighs `success: true` in the body, and the 502 row that a
// body which isn't JSON counts as a network error.
test.each([
  [
    200,
    '{"success":true,"chatId":"c1","token":"t"}',
    { ok: true, data: { chatId: "c1", token: "t" } },
  ],
  [200, '{"success":false,"error":"Closed."}', { ok: false, reason: "Closed." }],
  [200, '{"success":false}', { ok: false, reason: { en: UNCLEAR } }],
  [200, "{}", { ok: false, reason: { en: UNCLEAR } }],
  [500, '{"success":true}', { ok: false, reason: { en: UNCLEAR } }],
  [404, '{"success":false,"error":"Gone.","code":"chat-unknown"}', { code: "chat-unknown" }],
  [
    429,
    '{"success":false,"error":"Wait.","messageBn":"অপেক্ষা করুন।"}',
    { reason: { en: "Wait.", bn: "অপেক্ষা করুন।" } },
  ],
  [502, "<html>Bad gateway</html>", { ok: false, reason: { en: NETWORK } }],
])("status %i with %s", async (status, body, expected) => {
  answer(status, body);
  expect(await startGuestChat("", "")).toMatchObject(expected);
});

test("no connection", async () => {
  fetched.mockRejectedValueOnce(new TypeError("Failed to fetch"));
  expect(await sendGuestChatMessage("c1", "t", "Hi")).toMatchObject({
    ok: false,
    reason: { en: NETWORK },
  });
});

test("marking read is the last part of the query, and only there when it is meant", async () => {
  answer(200, '{"success":true}');
  // The space and the `&` need escaping: unescaped, `t&t` would end the token after its first
  // letter.
  await fetchGuestChat("c 1", "t&t", { markRead: true });
  answer(200, '{"success":true}');
  await fetchGuestChat("c1", "t");
  const [marking, plain] = fetched.mock.calls.map(([address]) => String(address));
  expect(marking).toMatch(/\/chat-general\?chatId=c\+1&token=t%26t&mark=1$/);
  expect(plain).toMatch(/\/chat-general\?chatId=c1&token=t$/);
});

test("the worker may write times in any form", async () => {
  const at = Date.UTC(2026, 0, 5);
  // Midnight UTC is a whole number of seconds, so dividing by 1000 loses nothing.
  const times = [at, new Date(at).toISOString(), { seconds: at / 1000 }, { _seconds: at / 1000 }];
  const messages = times.map((createdAt, id) => ({ id: `m${id}`, text: "Hi", createdAt }));
  answer(200, JSON.stringify({ success: true, messages }));
  const chat = await fetchGuestChat("c1", "t");
  expect(chat.ok && chat.data.messages?.map(({ createdAt }) => createdAt)).toEqual([
    at,
    at,
    at,
    at,
  ]);
});
