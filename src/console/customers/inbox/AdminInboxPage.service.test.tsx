/*
 * Runs the inbox page against the backend's test store and checks that text, drafts, errors and
 * questions stay with the customer they belong to. Before each test two fresh conversations,
 * Mina's and Rafi's, are written and the page is opened as Sadia. The tests act through the page
 * and then compare what the store holds. Colleagues are imitated by writing to the store directly,
 * and slow or broken connections by holding back the worker's answers. Opening another
 * conversation replaces the pane, so a test that returns to a customer calls open again instead of
 * using its earlier pane.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { Plain } from "../../../../backend/platform/values";
import { pressReady } from "../../../../backend/testing/press-ready";
import { openDesk, signInSadia } from "../../../../backend/testing/staff";
import { addThreadMessage, newThread } from "../../../../backend/worker/inbox/thread-store";
import { AdminInboxPage } from "./AdminInboxPage";

await signInSadia();
// Scrolling does nothing in this file; no test here reads a scroll position.
Element.prototype.scrollTo = () => {};

/**
 * Adds a customer's message and creates the conversation if there is none. The extra fields count
 * only at creation: a later call for the same id adds just the message.
 */
const write = (id: string, text: string, fields: Plain = {}) =>
  backend.store.write((batch) => {
    const now = Date.now();
    const path = `inboxThreads/${id}`;
    if (!batch.get(path)) {
      batch.set(path, newThread({ channel: "messenger", customerKey: id, ...fields }, now));
    }
    addThreadMessage(batch, id, { by: "customer", text, at: now });
  });

/**
 * Replaces Sadia's whole staff record. It is also called while the page is open, to take away
 * rights in the middle of a test.
 */
const setRights = (messenger: "view" | "manage") =>
  backend.store.write((batch) =>
    batch.set("adminUsers/sadia", {
      status: "active",
      name: "Sadia",
      permissions: { messenger },
    }),
  );

/** Each test has its own customers, because the browser caches those of the previous one. */
let round = 0;
/**
 * Filled in place before each test. In round 1 Mina has the id "mina-1" and the name "Mina 1".
 */
const ids = { Mina: "", Rafi: "" };
const nameOf = (name: keyof typeof ids) => `${name} ${round}`;

beforeEach(() => {
  // Unsent replies are kept here, so text left by one test would otherwise turn up in the next.
  sessionStorage.clear();
  vi.spyOn(console, "error").mockImplementation(() => {});
  round += 1;
  Object.assign(ids, { Mina: `mina-${round}`, Rafi: `rafi-${round}` });
  // Messenger starts in draft mode: the assistant may suggest replies, but staff send them.
  backend.documents.setAll([["agentSettings/main", { channels: { messenger: "draft" } }]]);
  setRights("manage");
  write(ids.Mina, "Do you deliver to Sylhet?", { name: nameOf("Mina") });
  // The assistant drafts no replies of its own for him.
  write(ids.Rafi, "Is the kettle blue?", { name: nameOf("Rafi"), aiOff: true });
  // Comes last, so that the settings, rights and conversations exist when the page first loads.
  openDesk("messenger", <AdminInboxPage />);
});
afterEach(cleanup);

/** Opens a customer's conversation. Can be called more than once. */
async function open(customer: keyof typeof ids) {
  const name = nameOf(customer);
  // The " on" after the name keeps "Mina 1" from also matching "Mina 10".
  await userEvent.click(await screen.findByRole("button", { name: new RegExp(`^${name} on`) }));
  // Waits for the pane itself, then limits all queries to it, so that the list beside it cannot
  // give a false match.
  return within(await screen.findByRole("region", { name }));
}
type Pane = Awaited<ReturnType<typeof open>>;

const replyBox = (pane: Pane) => pane.getByLabelText<HTMLTextAreaElement>("Reply");
/**
 * Looked up inside the "Your reply" region, so that only the button of the staff's own reply box
 * can match.
 */
const send = (pane: Pane) =>
  within(pane.getByRole("region", { name: "Your reply" })).getByRole("button", { name: "Send" });
/**
 * Texts of a conversation as the store has them, oldest first, whatever the page shows.
 */
const said = (id: string) =>
  backend.store
    .find({ collection: `inboxThreads/${id}/messages`, orderBy: [{ field: "at" }] })
    .map(({ data }) => data.text);
const stored = (id: string) => backend.store.get(`inboxThreads/${id}`);

/** Delays the worker's answers to one operation until they are released. */
function holdAnswers(name: string, isLost = false) {
  // Taken before the spy is installed; the mock would otherwise call itself.
  const { fetch } = globalThis;
  let letIn = () => {};
  // The executor runs at once, so letIn is already the real resolve function when it is returned.
  // Once released, the door stays open for later requests too.
  const door = new Promise<void>((resolve) => {
    letIn = resolve;
  });
  vi.spyOn(globalThis, "fetch").mockImplementation(async (...request) => {
    // The real request goes first: the worker has done its work while the browser still waits to
    // hear of it.
    const answer = await fetch(...request);
    if (!String(request[0]).endsWith(`/agent/${name}`)) return answer;
    await door;
    // Fails the way fetch does when the network breaks, though the worker has already carried out
    // the request.
    if (isLost) throw new TypeError("The connection broke.");
    return answer;
  });
  return letIn;
}

test("words stay with the customer they were typed for, whatever is opened while they are sent", async () => {
  const letIn = holdAnswers("send");
  const mina = await open("Mina");
  await userEvent.type(replyBox(mina), "Yes, Mina");
  await userEvent.click(send(mina));
  // The reply is stored, but its answer is still held, so the page does not yet know that it was
  // sent.
  await waitFor(() => expect(said(ids.Mina)).toContain("Yes, Mina"));

  const rafi = await open("Rafi");
  expect(replyBox(rafi).value).toBe("");
  await userEvent.type(replyBox(rafi), "Only white");
  letIn();
  // Mina's text leaves the saved drafts only once the page has handled the released answer.
  // Waiting for that makes the next check meaningful: clearing her draft must not clear Rafi's
  // box.
  await expect
    .poll(() => sessionStorage.getItem("zemora.draft.unsent replies"))
    .not.toContain("Yes, Mina");
  expect(replyBox(rafi).value).toBe("Only white");
  expect(said(ids.Rafi)).toEqual(["Is the kettle blue?"]);

  expect(replyBox(await open("Mina")).value).toBe("");
  // Unsent text is still in its conversation.
  const again = await open("Rafi");
  expect(replyBox(again).value).toBe("Only white");
  // Holds Control while pressing Enter, which sends the reply from the keyboard.
  await userEvent.type(replyBox(again), "{Control>}{Enter}{/Control}");
  await waitFor(() => expect(said(ids.Rafi)).toContain("Only white"));
  expect(said(ids.Mina)).toEqual(["Do you deliver to Sylhet?", "Yes, Mina"]);
});

test("an answer that was lost is said once, and why it failed is read by its own customer's side", async () => {
  // Called at once, so the answer is lost without delay; the message itself reaches the store.
  holdAnswers("send", true)();
  const mina = await open("Mina");
  await userEvent.type(replyBox(mina), "Yes, in two days");
  await userEvent.click(send(mina));
  expect((await mina.findByRole("alert")).textContent).toContain("No connection.");
  expect(replyBox(mina).value).toBe("Yes, in two days");

  const rafi = await open("Rafi");
  expect(rafi.queryByRole("alert")).toBeNull();
  // Brings back the real fetch, so that the next attempt gets its answer.
  vi.mocked(globalThis.fetch).mockRestore();
  const again = await open("Mina");
  // Sends the same words again. The first attempt was already stored, so the check below proves
  // that repeating it adds no second copy.
  await userEvent.click(send(again));
  await waitFor(() => expect(replyBox(again).value).toBe(""));
  expect(said(ids.Mina)).toEqual(["Do you deliver to Sylhet?", "Yes, in two days"]);
});

test("of two colleagues who answer at once, the second reads the first answer before sending", async () => {
  const mina = await open("Mina");
  await userEvent.type(replyBox(mina), "In two days");
  // Written straight to the store, as if Rumi had answered while Sadia was still typing.
  const theirs = { by: "staff", byName: "Rumi", text: "Tomorrow", at: Date.now() } as const;
  backend.store.write((batch) => addThreadMessage(batch, ids.Mina, theirs));
  await userEvent.click(send(mina));
  expect((await mina.findByRole("alert")).textContent).toContain("Rumi has just answered");
  // The first click stored nothing of Sadia's; her words are still in the box.
  expect(said(ids.Mina)).toEqual(["Do you deliver to Sylhet?", "Tomorrow"]);
  // The second click is accepted, because the page has now shown Rumi's answer.
  await userEvent.click(send(mina));
  await waitFor(() => expect(said(ids.Mina)).toContain("In two days"));
});

test("a draft waits with the customer whom it answers, and goes out as it was changed", async () => {
  const letIn = holdAnswers("suggest");
  const mina = await open("Mina");
  await userEvent.click(mina.getByRole("button", { name: "Suggest reply" }));
  // The worker has saved Mina's draft, while the answer to "Suggest reply" is still on its way.
  // Rafi is opened in between, so that it arrives beside the wrong customer.
  await waitFor(() => expect(stored(ids.Mina)?.pending).toBeTruthy());
  const rafi = await open("Rafi");
  letIn();
  const colleague = { parts: ["It is white."], cards: [], reason: "a question", createdAt: 1 };
  // Puts a waiting reply in Rafi's conversation; a changed createdAt marks it as a new one.
  const pend = (changes: Plain) =>
    backend.store.write((batch) =>
      batch.update(`inboxThreads/${ids.Rafi}`, { pending: { ...colleague, ...changes } }),
    );
  pend({});
  const draft = await rafi.findByLabelText<HTMLTextAreaElement>("AI reply");
  expect(draft.value).toBe("It is white.");
  await userEvent.type(draft, " And red.");

  // Leaving and coming back replaces the pane, so the edit must have been kept outside it.
  await open("Mina");
  const again = await open("Rafi");
  expect(again.getByDisplayValue("It is white. And red.")).toBeDefined();
  // The edits belonged to the old reply, so they don't carry over to the new one.
  pend({ parts: ["White or red?", "Tell us!"], createdAt: 2 });
  // An emptied part is not sent. The two parts "White or red?" and "Tell us!" thus go out as the
  // single message "White or red??".
  await userEvent.clear(await again.findByDisplayValue("Tell us!"));
  await userEvent.type(again.getByDisplayValue("White or red?"), "?");
  await userEvent.click(again.getByRole("button", { name: "Send edited" }));
  await waitFor(() => expect(said(ids.Rafi)).toEqual(["Is the kettle blue?", "White or red??"]));
  // Mina's own draft was only suggested, so her conversation still holds just her question.
  expect(said(ids.Mina)).toHaveLength(1);
});

test("the assistant's question is not asked beside another customer", async () => {
  // Agrees to every question and records it, so that the test can count how often it was asked.
  const ask = vi.spyOn(window, "confirm").mockReturnValue(true);
  const mina = await open("Mina");
  await userEvent.type(replyBox(mina), "One moment");
  // A reply by staff quiets the assistant, which is what brings up the "Let AI reply" button.
  await userEvent.click(send(mina));
  const giveBack = await mina.findByRole("button", { name: "Let AI reply" });
  // Installed after the reply was sent, so that it holds the answer to the button press below.
  const letIn = holdAnswers("thread");
  await pressReady(giveBack);
  await open("Rafi");
  letIn();
  vi.mocked(globalThis.fetch).mockRestore();
  const again = await open("Mina");
  // The held answer came in while Rafi was open, and its question was dropped, not saved up for
  // Mina's return.
  expect(ask).not.toHaveBeenCalled();
  await pressReady(again.getByRole("button", { name: "Let AI reply" }));
  await again.findByRole("button", { name: "Take over this chat" });
  // Exactly one question in the whole test: the one asked after the second press, beside Mina.
  expect(ask.mock.calls).toEqual([
    [expect.stringMatching(/15 minutes\.\n\nLet the AI reply anyway\?$/)],
  ]);
});

test("a colleague's work shows at once, and those who may only look have nothing to press", async () => {
  const mina = await open("Mina");
  // Opening the conversation marks it as read. Waiting for this keeps that write apart from the
  // colleague's changes below.
  await waitFor(() => expect(stored(ids.Mina)?.unread).toBe(0));
  backend.store.write((batch) =>
    batch.update(`inboxThreads/${ids.Mina}`, {
      assignedTo: "mitu",
      assignedName: "Mitu",
      humanUntil: Date.now() + 60_000,
    }),
  );
  expect(await mina.findByDisplayValue("Mitu")).toBeDefined();
  expect(await mina.findByText(/^AI quiet until/)).toBeDefined();
  write(ids.Mina, "And to Khulna?");
  expect(await within(mina.getByRole("log")).findByText("And to Khulna?")).toBeDefined();

  // Takes effect in the open page, without a reload. Once "Resolve" has gone, the new rights have
  // arrived and the remaining checks need no waiting.
  setRights("view");
  await waitFor(() => expect(mina.queryByRole("button", { name: "Resolve" })).toBeNull());
  expect(replyBox(mina).readOnly).toBe(true);
  expect(replyBox(mina).placeholder).toBe("You can view this inbox but not reply.");
  expect(send(mina)).toHaveProperty("disabled", true);
  // Suggesting a reply sends nothing to the customer, so it stays open to those who may only view.
  expect(mina.getByRole("button", { name: "Suggest reply" })).toHaveProperty("disabled", false);
});

test("whoever waits for an answer is found below two hundred newer conversations", async () => {
  // Removes the page that beforeEach opened, because this test needs it at another address and
  // with more conversations.
  cleanup();
  // Their times run from now to 199 ms ahead, so all two hundred sort above Mina and Rafi.
  backend.store.write((batch) => {
    for (let at = 0; at < 200; at++) {
      const name = `Newer ${at}`;
      batch.set(`inboxThreads/newer-${at}`, newThread({ channel: "web", name }, Date.now() + at));
    }
  });
  // The t parameter opens Mina's conversation directly, without finding her in the list.
  openDesk("messenger", <AdminInboxPage />, `/?t=${ids.Mina}`);
  const mina = within(await screen.findByRole("region", { name: nameOf("Mina") }));
  expect(await mina.findByText("Do you deliver to Sylhet?")).toBeDefined();
  // Both have waited equally long, but only Rafi's message is unread.
  await screen.findByRole("button", { name: new RegExp(`^${nameOf("Rafi")} on`) });
});
