/*
 * Runs the whole knowledge page against a test back end, as a member who may manage the inbox and
 * as an owner. Each test starts from the same entry, which is live and has a colleague's draft,
 * plus one open question and the style notes. The tests act through the page and then read the
 * stored documents, because the main rules are about what gets stored: members propose, owners
 * make live, and nobody overwrites a text that they haven't seen.
 */
import { act, cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { openDesk, signInOwner, signInSadia } from "../../../../backend/testing/staff";
import { saveStyleNotes } from "../../../chat/inbox/style-notes";
import { AdminInboxKnowledgePage } from "./AdminInboxKnowledgePage";

const content = (body: string): Plain => ({ title: "Sylhet", body, tags: ["sylhet"] });
/**
 * `at` tells one proposal from a later one: the colleague's new drafts below use 6 where the first
 * has 5.
 */
const proposal = (body: string, at: number): Plain => ({ ...content(body), by: "mitu", at });
const reply = (text: string, at: number): Plain => ({ dir: "out", by: "staff", text, at });

beforeEach(() => {
  // Keeps errors that are logged during the tests out of the output.
  vi.spyOn(console, "error").mockImplementation(() => {});
  // "sadia" may manage this section but is no master, so her changes end as drafts.
  backend.documents.setAll([
    ["adminUsers/sadia", { status: "active", permissions: { messenger: "manage" } }],
    [
      "agentKnowledge/sylhet",
      {
        ...content("In four days."),
        status: "active",
        version: 1,
        history: [],
        draft: proposal("In three days.", 5),
        updatedAt: new Time(Date.now()),
      },
    ],
    [
      "agentUnanswered/emi",
      { question: "Can I pay in instalments?", examples: ["emi?"], count: 1, status: "open" },
    ],
    ["agentSettings/main", { styleNotes: "Be kind." }],
  ]);
});
// Unmounts the page, so that the next test doesn't find two of everything.
afterEach(cleanup);

const open = (tab: string) =>
  openDesk("messenger", <AdminInboxKnowledgePage />, `/admin/inbox/knowledge?tab=${tab}`);
/**
 * Waits for the button, since most of them appear after data has arrived.
 */
const press = async (name: string | RegExp) =>
  userEvent.click(await screen.findByRole("button", { name }));
/**
 * Lists the buttons on the page at this moment, for checks that one of them is absent.
 */
const buttons = () => screen.getAllByRole("button").map(({ textContent }) => textContent);
const entry = () => backend.store.get("agentKnowledge/sylhet");
const find = (collection: string) => backend.store.find({ collection }).map(({ data }) => data);

test("a member proposes an answer to what customers ask in vain", async () => {
  await signInSadia();
  open("questions");
  expect(await screen.findByText(/^Asked 1 time · last/)).toBeDefined();
  expect(screen.queryByText(/Also asked as/)).toBeNull();
  await press("Teach answer");
  // The first attempt has no answer yet and has to be refused with a message.
  await press("Save draft");
  await screen.findByText("Give it a title and the answer.");
  await userEvent.type(screen.getByLabelText(/^The answer/), "Not yet.");
  // Becomes the single tag "emi": case and spaces are evened out, and the repeated and empty ones
  // are dropped.
  await userEvent.type(screen.getByLabelText(/^Tags/), "EMI, emi ,, ");
  await press("Save draft");
  await screen.findByText("Draft saved. A master makes it live.");
  expect(buttons()).not.toContain("Save & make live");
  // Saving again doesn't create a second entry.
  await press("Save draft");
  // Two are the entry from the setup and the new one; a third would mean that the second save
  // created another.
  await waitFor(() => expect(find("agentKnowledge")).toHaveLength(2));
  // Version 0 marks an entry that has not been live yet.
  expect(find("agentKnowledge").find(({ title }) => title !== "Sylhet")).toMatchObject({
    title: "Can I pay in instalments?",
    body: "Not yet.",
    tags: ["emi"],
    status: "draft",
    version: 0,
    createdBy: "sadia",
  });
  // Saving the draft also closes the question, which then leaves the list of open ones.
  expect(backend.store.get("agentUnanswered/emi")).toMatchObject({ status: "taught" });
  await screen.findByText("No open questions. 🎉");
});

test("an owner makes live what they have read, and no draft that came meanwhile", async () => {
  await signInOwner();
  open("entries");
  // Owners see the drafts first, and an entry leaves them when it goes live.
  await screen.findByRole("tab", { name: /^Drafts to review/, selected: true });
  // The entry is in this tab too, because it is live while its draft waits.
  await userEvent.click(screen.getByRole("tab", { name: /^Live/ }));
  await screen.findByText("In three days.");
  // This page receives the colleague's draft only after the click.
  const article = screen.getByText("In three days.").closest("li") as HTMLElement;
  const button = within(article).getByRole("button", { name: "Make live" });
  // The write and the click share one `act`, so the click still comes from the page that shows "In
  // three days."
  await act(async () => {
    backend.store.write((batch) =>
      batch.update("agentKnowledge/sylhet", { draft: proposal("In a year.", 6) }),
    );
    button.click();
  });
  await screen.findByText(/^Somebody has changed this draft meanwhile/);
  // Neither text is lost: the live answer stays, and the newer draft still waits to be read.
  expect(entry()).toMatchObject({ body: "In four days.", draft: { body: "In a year." } });

  // Now the page shows the newer draft, so the same button is accepted.
  await press("Make live");
  await screen.findByText("Live · v2");
  expect(entry()).toMatchObject({ body: "In a year.", draft: null });
  await press("Versions");
  await press("Put this version back");
  // Putting back an old text counts as a new version, so the number goes from 2 to 3 and not back
  // to 1.
  await screen.findByText("Live · v3");
  // The history holds just the text that was replaced; the one that was put back has left it.
  expect(entry()).toMatchObject({ body: "In four days.", history: [{ body: "In a year." }] });
});

test("a colleague's proposal is read before another one takes its place", async () => {
  await signInSadia();
  open("entries");
  await press("Edit");
  const answer = screen.getByLabelText(/^The answer/);
  await userEvent.clear(answer);
  await userEvent.type(answer, "In two days.");
  // The colleague saves while the editor is open, so the draft that it started from is out of
  // date.
  backend.store.write((batch) =>
    batch.update("agentKnowledge/sylhet", { draft: proposal("In a week.", 6) }),
  );
  await press("Save draft");
  await screen.findByText(/^mitu has changed this meanwhile/);
  // The colleague's whole proposal is shown as title, answer and tags, to be read before deciding.
  expect(screen.getByText("Sylhet · In a week. · sylhet")).toBeDefined();
  // The refused save has stored nothing.
  expect(entry()).toMatchObject({ draft: { body: "In a week." } });
  // An explicit choice is needed before the same save goes through.
  await press("Keep mine: Entry");
  await press("Save draft");
  await screen.findByText("Draft saved. A master makes it live.");
  expect(entry()).toMatchObject({ draft: { body: "In two days.", by: "sadia" } });
});

test("how the assistant talks is kept with its version, or not at all", async () => {
  const versions = () => find("agentSettingsVersions").map(({ styleNotes }) => styleNotes);
  const notes = () => screen.findByLabelText("How Zemora talks", { selector: "textarea" });
  await signInSadia();
  open("style");
  // Typed but not saved, so the stored notes must still be "Be kind." below.
  await userEvent.type(await notes(), " Always.");
  expect(buttons()).not.toContain("Make live");
  // Calls the save directly, because a missing button alone wouldn't prove that a member is
  // refused.
  expect(await saveStyleNotes({ was: {}, now: { styleNotes: "Be rude." } }, "sadia")).toMatchObject(
    { ok: false },
  );
  expect(backend.store.get("agentSettings/main")).toEqual({ styleNotes: "Be kind." });
  // A refused change must leave no version behind either.
  expect(versions()).toEqual([]);
  // Takes the member's page away first; otherwise the next search would find two boxes with this
  // label.
  cleanup();

  await signInOwner();
  open("style");
  await userEvent.clear(await notes());
  await userEvent.type(await notes(), "Be brief.");
  await press("Make live");
  await screen.findByText("Live — used from the next message.");
  expect(backend.store.get("agentSettings/main")).toMatchObject({ styleNotes: "Be brief." });
  // One version for one change: the notes and their version are stored together.
  expect(versions()).toEqual(["Be brief."]);
  expect(await screen.findByText(/owner · live$/)).toBeDefined();
});

test("past chats are read step by step, and teach how the team writes", async () => {
  // Every third chat, from 0 to 42, quotes a price. That makes 15 replies to leave out and 30 to
  // learn from.
  const chats = Array.from({ length: 45 }, (_, at) => `inboxThreads/chat-${at}`);
  // The number in the text makes each of the 30 usable replies different.
  backend.documents.setAll(
    chats.flatMap((path, at): [string, Plain][] => [
      [path, { channel: "messenger", createdAt: at, lastMessageAt: at }],
      [
        `${path}/messages/1`,
        reply(at % 3 ? `We look for it, number ${at}.` : "It is 900 taka.", 1),
      ],
    ]),
  );
  await signInOwner();
  open("style");
  await press("Read past chats");
  await screen.findByText("Done. The AI now copies the tone of 30 real team replies.");
  // All 45 chats count as read, including those whose reply was left out.
  expect(screen.getByText("45 chats read · 30 real replies learned")).toBeDefined();
  expect(screen.getByText("Left out 15: 15 had prices or payment details.")).toBeDefined();
  await press("Suggest style notes");
  await screen.findByText("Read 30 replies. No new common questions found.");
  const box = screen.getByLabelText("How Zemora talks", { selector: "textarea" });
  // The sample replies are one sentence long, and the suggestion has to reflect that. It is put
  // into the box for the owner to edit.
  expect((box as HTMLTextAreaElement).value).toContain("at most one sentence");
});
