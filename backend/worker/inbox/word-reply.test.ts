/*
 * Tests the model's wording of replies against a local HTTP server that plays the language model.
 * Each test queues the model's next moves in `calls`; the server takes one per request and keeps
 * what it received in `requests`. These variables are reset before each test and shared by the
 * whole file, so the tests must not run concurrently. The inbox is shared too and isn't reset,
 * which is why tests that write messages use different conversation ids.
 */
import { afterAll, afterEach, beforeEach, expect, test, vi } from "vitest";
import { parseFields, readText, sendJson } from "../../http";
import { chatCompletionService } from "../../pretend-services/chat-completions";
import { askChatModel } from "../../services/chat-model";
import { openInbox } from "../../testing/inbox";
import { serve } from "../../testing/serve";
import { isFaithful } from "./check-wording";
import { composeInWords } from "./word-reply";

type Call = { name: string; input: Record<string, string> };

const reply = (text: string): Call => ({ name: "reply", input: { text } });
const lookUp = (question: string): Call => ({ name: "look_up", input: { question } });

/** What the model does next, and what it was sent. */
let calls: (Call | "fails" | "talks")[] = [];
/**
 * Parsed bodies in order of arrival; an empty list proves that the model wasn't asked.
 */
let requests: Record<string, unknown>[] = [];
/** Happens while the model thinks. */
let meanwhile = async (): Promise<unknown> => undefined;
/**
 * Never sends a response, so the request hangs until the asking side gives up.
 */
const silent = { matches: (path: string) => path === "/silent", handle: () => undefined };
const model = await serve(chatCompletionService, silent, {
  matches: () => true,
  async handle({ request, response }) {
    requests.push(parseFields(await readText(request)));
    const next = calls.shift();
    await meanwhile();
    // An empty queue fails as well, so an unexpected extra request can't pass as an answer. The
    // body contains the key, which lets a test check that it doesn't reach the log.
    if (!next || next === "fails") return sendJson(response, { error: "secret-key" }, 500);
    // The arguments are a JSON string inside the JSON body, as in the chat completions format.
    // "talks" gives plain content without a tool call.
    const called = next !== "talks" && { name: next.name, arguments: JSON.stringify(next.input) };
    const message = called ? { tool_calls: [{ id: "1", function: called }] } : { content: "Hi" };
    sendJson(response, { choices: [{ message }] });
  },
});
const inbox = openInbox();
const origin = `http://127.0.0.1:${model.port}`;

beforeEach(() => {
  calls = [];
  requests = [];
  meanwhile = async () => undefined;
  vi.stubEnv("CHAT_MODEL_URL", `${origin}/v1/chat/completions`);
  vi.stubEnv("CHAT_MODEL_KEY", "secret-key");
  vi.stubEnv("CHAT_MODEL_NAME", "small");
});
afterEach(() => {
  vi.unstubAllEnvs();
  vi.restoreAllMocks();
});
afterAll(() => {
  model.stop();
  inbox.close();
});

const answer = (text: string, earlier: string[] = []) =>
  composeInWords(
    { texts: [text], earlier },
    { store: inbox.store, now: Date.now(), styleNotes: "Never push." },
  );

const CHARGE = "How much is the delivery?";
/**
 * The start of the fixed rules' answer to CHARGE. A match shows that the model's words were not
 * used.
 */
const FIXED = /^We deliver everywhere in Bangladesh/;

test("the model words the facts, and gets the customer's text as data only", async () => {
  calls = [reply("Inside Dhaka it is usually ৳80, elsewhere ৳150. 🙂")];
  expect(await answer(CHARGE)).toMatchObject({
    parts: ["Inside Dhaka it is usually ৳80, elsewhere ৳150. 🙂"],
    forTeam: [],
  });
  const [request] = requests as { messages: { role: string; content: string }[] }[];
  const [system, data] = request?.messages ?? [];
  expect(system).toMatchObject({ role: "system", content: expect.stringContaining("Never push.") });
  // The customer's words may appear only in the JSON of the user message, never among the
  // instructions.
  expect(system?.content).not.toContain(CHARGE);
  expect(JSON.parse(data?.content ?? "")).toMatchObject({
    lastMessages: [CHARGE],
    facts: [expect.stringMatching(FIXED)],
  });
});

test.each<[string, (typeof calls)[number]]>([
  ["names another amount", reply("It is ৳60 inside Dhaka.")],
  ["promises a day", reply("It comes tomorrow, for ৳80.")],
  ["names another link", reply("It is ৳80: https://zemora.example/pay")],
  ["names an order", reply("Order #3YLVWVCA costs ৳80.")],
  ["says nothing", reply(" ")],
  ["calls no tool", "talks"],
  ["fails", "fails"],
])("the fixed words are sent when the model %s", async (_what, call) => {
  const log = vi.spyOn(console, "error").mockReturnValue();
  calls = [call];
  expect((await answer(CHARGE)).parts).toEqual([expect.stringMatching(FIXED)]);
  // One request only: a refused wording is not tried again.
  expect(requests).toHaveLength(1);
  expect(JSON.stringify(log.mock.calls)).not.toContain("secret-key");
});

test("a late model is given up", async () => {
  vi.stubEnv("CHAT_MODEL_URL", `${origin}/silent`);
  await expect(askChatModel([], [], 50)).rejects.toThrow(/gave no usable answer/);
});

test("the model looks up what a follow-up means", async () => {
  const earlier = ["I like the red kettle"];
  // The price passes the check only because the look-up has replaced the facts with those about
  // the kettle.
  calls = [lookUp("Do you have a kettle?"), reply("Yes, one for ৳1,000.")];
  expect(await answer("u got more of those?", earlier)).toMatchObject({
    parts: ["Yes, one for ৳1,000."],
    goods: ["kettle"],
    unanswered: [],
  });
  // A person takes over if that turns out to be needed.
  calls = [lookUp("I paid, but my order is unpaid")];
  // One queued call is enough, because a look-up that needs a person ends the exchange. The team
  // gets the customer's own words, not the model's question.
  expect(await answer("u know why?", earlier)).toMatchObject({
    forTeam: [{ text: "u know why?", reason: expect.stringContaining("money") }],
  });
  // The look-up finds nothing to support the model's claim, so the first reply is sent and the
  // question is kept as unanswered.
  calls = [lookUp("Do you repair bicycles?"), reply("Yes, we repair bicycles.")];
  expect(await answer("u fix mine?", earlier)).toMatchObject({
    parts: [expect.stringMatching(/don't know/)],
    unanswered: ["u fix mine?"],
  });
});

test("payments, complaints and customers without a model get fixed words", async () => {
  await answer("I paid yesterday but nobody confirmed");
  await answer("The cup arrived broken");
  vi.stubEnv("CHAT_MODEL_KEY", "");
  expect((await answer(CHARGE)).parts).toEqual([expect.stringMatching(FIXED)]);
  // Covers all three messages above: the first two need a person, and the third finds no key.
  expect(requests).toEqual([]);
});

test.each([
  ["25 to 30 days", "Usually 25–30 days.", true],
  ["২৫–৩০ দিনে পাবেন", "সাধারণত ২৫–৩০ দিনে পৌঁছায়।", true],
  ["25 hours", "Usually 25–30 days.", false],
  ["¥80", "It costs ৳80.", false],
  ["It is free", "It costs ৳80.", false],
  ["See zemora.example/x.", "See https://zemora.example/x", false],
  ["দুই দিনে পাবেন", "সাধারণত ২৫–৩০ দিনে পৌঁছায়।", false],
])("“%s” for the fact “%s” is faithful: %s", (text, fact, expected) => {
  expect(isFaithful(text, [fact])).toBe(expected);
});

test("“Check the AI” asks the model, and says when there is none", async () => {
  // The answer lists two models. Only the second is the chat model set up here, so the first stays
  // ok throughout.
  const check = async () => (await inbox.ask("rumi", "ai-health", {})).models;
  calls = [reply("Hello")];
  expect(await check()).toMatchObject([{ ok: true }, { model: "small", ok: true }]);
  calls = ["fails"];
  expect(await check()).toMatchObject([{ ok: true }, { ok: false, error: /status 500/ }]);
  vi.stubEnv("CHAT_MODEL_KEY", "");
  expect(await check()).toMatchObject([{ ok: true }, { ok: false, error: /Not set up/ }]);
});

test("the team's drafts use the model, which the local site plays itself", async () => {
  // Without a model address, the request goes to the outside origin, which is the same test
  // server. The queue is empty here, so the catch-all handler could only answer with status 500.
  vi.stubEnv("CHAT_MODEL_URL", "");
  vi.stubEnv("ZEMORA_OUTSIDE", origin);
  // The stand-in joins the two answers of the fixed rules.
  const parts = [expect.stringMatching(/^We deliver.*৳150.*bKash/s)];
  inbox.write("t", `${CHARGE} Do you take bKash?`);
  // The due time returns to 0 once the message has been dealt with, so the draft is read only
  // after that.
  await vi.waitFor(() => expect(inbox.thread("t").answerDueAt).toBe(0));
  expect(inbox.thread("t").pending).toMatchObject({ parts });
  await inbox.ask("sadia", "suggest", { threadId: "t" });
  expect(inbox.thread("t").pending).toMatchObject({ parts, reason: "you asked for it" });
});

test("no draft is left when the team answers while the model thinks", async () => {
  calls = [reply("৳80")];
  // Runs inside the server's handler, between request and response, so the team's message is
  // stored before the model's answer arrives.
  meanwhile = () => inbox.ask("sadia", "send", { threadId: "u", text: "It is ৳80." });
  inbox.write("u", CHARGE);
  await vi.waitFor(() => expect(inbox.thread("u").answerDueAt).toBe(0));
  // Proves that the model really was asked; otherwise the missing draft below would show nothing
  // about the timing.
  expect(requests).toHaveLength(1);
  expect(inbox.thread("u").pending).toBeNull();
  expect(inbox.said("u").at(-1)).toEqual(["staff", "It is ৳80."]);
});
