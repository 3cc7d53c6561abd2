/*
 * Drives the customer panel through clicks and typing against the test backend, then checks both
 * the screen and the stored documents. Sign-in happens once while the module loads; before each
 * test the rights are set to manage and one thread, its memory, the shop settings and one unpaid
 * order are written. Tests change rights or documents midway to see refusals and live updates.
 * Most of them go through openPanel, which waits until the order is on screen, while the memory
 * test renders its section directly to control the loading state.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { signInSadia } from "../../../../../backend/testing/staff";
import { newThread } from "../../../../../backend/worker/inbox/thread-store";
import { NO_MEMORY } from "../../../../chat/inbox/customer-memory";
import { toInboxThread } from "../../../../chat/inbox/inbox-thread";
import { useInboxThreads } from "../../../../chat/inbox/live-inbox";
import { useInsertedReplies } from "../conversation/insert-reply";
import { AssistantMemory } from "./AssistantMemory";
import { CustomerPanel } from "./CustomerPanel";

// Awaited at the top level, so no test is registered before the staff session exists.
await signInSadia();

/**
 * The last part of the path equals the customerKey of THREAD; that is how the panel's memory and
 * this document belong together.
 */
const MEMORY = "customerProfiles/phone-8801711000001";
/**
 * A thread already linked to a phone. The key holds the number with its country code, while the
 * order below has the same number as 01711-000001, so the two only meet if the backend brings them
 * to one form.
 */
const THREAD = {
  ...newThread({ channel: "messenger", name: "Mina Rahman", lang: "en" }, Date.now()),
  phoneKey: "8801711000001",
  customerKey: "phone-8801711000001",
  labels: ["VIP"],
};

/**
 * Overwrites the staff document, so a test can change the messenger right between two clicks
 * without signing in again.
 */
const setRights = (messenger: string) =>
  backend.documents.setAll([
    ["adminUsers/sadia", { status: "active", name: "Sadia", permissions: { messenger } }],
  ]);

beforeEach(() => {
  // Keeps logged errors out of the test output; a failure has to show in an assertion instead.
  vi.spyOn(console, "error").mockImplementation(() => {});
  setRights("manage");
  backend.documents.setAll([
    ["inboxThreads/mina", THREAD],
    [MEMORY, { facts: ["Pays at once", "Lives in Sylhet"] }],
    ["config/orderSettings", { bkashNumber: "01811555010" }],
    [
      "v4Orders/kettle-order",
      {
        buyerId: "",
        buyerPhone: "01711-000001",
        buyerName: "Mina",
        itemTitle: "Kettle",
        status: "awaiting_bkash_confirmation",
        totalBdt: 1_060,
        kind: "shop",
      },
    ],
  ]);
});
afterEach(cleanup);

/**
 * toInboxThread reads an id and a data() function, so a plain object can take the place of a
 * stored snapshot.
 */
const thread = toInboxThread({ id: "mina", data: () => THREAD });
/**
 * A function, not a value: each call reads the store anew, which lets waitFor poll until a write
 * has arrived.
 */
const facts = () => backend.store.get(MEMORY)?.facts;
const labels = () => backend.store.get("inboxThreads/mina")?.labels;
const report = vi.fn();

test("nothing is written over a memory that has not been read, and a refused note stays typed", async () => {
  // State of a memory that is still being read. Each step below overrides only the fields that
  // differ.
  const state = { value: null, loading: true, failed: false, retry() {} };
  const memory = (changes: object) => (
    <AssistantMemory thread={thread} memory={{ ...state, ...changes }} report={report} />
  );
  const { rerender } = render(memory({}));
  const note = screen.getByLabelText<HTMLInputElement>("Add a note for the AI");
  // Enter during loading must not save. The stored facts are not known yet, and a list built
  // without them would replace the two that exist.
  await userEvent.type(note, "Wants blue{Enter}");
  rerender(memory({ loading: false, failed: true }));
  // The text is still in the field, so Enter alone tries again, now after a failed read. The
  // button is disabled and the stored facts stay as they were.
  await userEvent.type(note, "{Enter}");
  expect(screen.getByRole("button", { name: "Add" })).toHaveProperty("disabled", true);
  expect(facts()).toEqual(["Pays at once", "Lives in Sylhet"]);

  const value = { ...NO_MEMORY, facts: ["Pays at once", "Lives in Sylhet"] };
  rerender(memory({ loading: false, value }));
  // The memory is loaded now, so the note is really sent and the backend refuses it. The text must
  // survive, or staff would have to type it again.
  setRights("none");
  await userEvent.type(note, "{Enter}");
  await waitFor(() =>
    expect(report).toHaveBeenLastCalledWith(expect.objectContaining({ ok: false })),
  );
  expect(note.value).toBe("Wants blue");

  // The view right is enough to add a note. It lands in front of the older facts, and the field is
  // emptied only after the save went through.
  setRights("view");
  await userEvent.type(note, "{Enter}");
  await waitFor(() => expect(facts()).toEqual(["Wants blue", "Pays at once", "Lives in Sylhet"]));
  await waitFor(() => expect(note.value).toBe(""));
});

/** The customer panel, with a stand-in for the reply field. */
function Panel({ take }: { take: (text: string) => void }) {
  // Reads the thread from the live list, so changes in the store reach the panel as they do in the
  // inbox. Nothing is rendered until the thread has arrived.
  const { rows } = useInboxThreads();
  const mina = rows.find(({ id }) => id === "mina");
  useInsertedReplies("mina", take);
  return mina ? <CustomerPanel thread={mina} now={Date.now()} canManage /> : null;
}

/**
 * Waits for the order's title, which comes with the customer record, so the tests start with
 * orders and notes loaded. The router wrapper is needed because the panel contains links.
 */
const openPanel = async (take = vi.fn()) => {
  render(<Panel take={take} />, { wrapper: MemoryRouter });
  await screen.findByText("Kettle");
  return take;
};

test("a customer's summary waits in the reply box, and their notes and follow-ups are kept", async () => {
  const take = await openPanel();
  await userEvent.click(screen.getByRole("button", { name: "Payment summary" }));
  await waitFor(() => expect(take).toHaveBeenCalled());
  // The reference is the first eight characters of the order id in capitals: kettle-order gives
  // KETTLE-O. Two more lines follow the order before the one that starts with bKash.
  expect(take.mock.lastCall?.[0]).toMatch(
    /^Hi Mina, .*\n• #KETTLE-O Kettle — ৳1,060\n(.*\n){2}bKash/,
  );

  await userEvent.type(screen.getByLabelText("Team note"), "Call in the evening{Enter}");
  await screen.findByText("Call in the evening");
  await userEvent.selectOptions(screen.getByLabelText("In how many hours"), "2 days");
  // A call is chosen because a pending call waits for the team and so gets the Outcome field; a
  // pending AI message would not show it.
  await userEvent.click(screen.getByRole("radio", { name: /^Call reminder/ }));
  await userEvent.type(screen.getByLabelText("What to ask"), "Is the kettle fine?{Enter}");
  await screen.findByText("Follow-up booked.");
  await userEvent.type(await screen.findByLabelText("Outcome"), "She loves it");
  await userEvent.click(screen.getByRole("button", { name: "Done" }));
  await screen.findByText(/· done · She loves it$/);
});

test("staff are warned of orders that an account has by a typed phone number alone", async () => {
  // The account's profile has the phone number of the order, but the order itself names no
  // account.
  backend.documents.setAll([["v4Users/rafi", { fullName: "Rafi", phone: "01711000001" }]]);
  await openPanel();
  const warning = /^Some of these orders are here because/;
  expect(screen.queryByText(warning)).toBeNull();
  // Turns the conversation into a web chat of that account without a phone key of its own. The
  // order is now reached through the profile's number alone, which is what brings up the warning.
  const chat = { channel: "web", uid: "rafi", phoneKey: null };
  backend.documents.setAll([["inboxThreads/mina", { ...THREAD, ...chat }]]);
  await screen.findByText(warning);
  // beforeEach writes no account, so the test takes away the one it added.
  backend.store.write((batch) => batch.delete("v4Users/rafi"));
});

test("the follow-up that comes next stands above those of a long acquaintance", async () => {
  const past = { threadId: "mina", note: "Asked before", status: "done", kind: "message" };
  // Twenty finished follow-ups are due at 1000 to 1019 and the pending one at 2000. Sorted by due
  // time alone it would be the last of 21, beyond the six that the panel shows.
  backend.documents.setAll([
    ...Array.from(
      { length: 20 },
      (_, at) => [`agentFollowups/a${at}`, { ...past, dueAt: 1_000 + at }] as const,
    ),
    [
      "agentFollowups/z",
      { ...past, note: "Ring her up", status: "pending", kind: "call", dueAt: 2_000 },
    ],
  ]);
  await openPanel();
  const notes = await screen.findAllByText(/Asked before|Ring her up/);
  expect(notes[0]?.textContent).toContain("Ring her up");
});

test("a conversation that was linked to somebody else's number is given back to its customer", async () => {
  await openPanel();
  expect(screen.queryByLabelText("Customer phone")).toBeNull();
  await userEvent.click(screen.getByRole("button", { name: "Wrong number?" }));
  // Spaces are allowed: the text has eleven digits, and only digits count towards the ten that the
  // form asks for.
  await userEvent.type(screen.getByLabelText("Customer phone"), "01711 000 002{Enter}");
  await screen.findByText("Phone saved — orders will link to this chat.");
  await waitFor(() => expect(screen.queryByText("Kettle")).toBeNull());
  // The form is closed again because the changed phone key mounts LinkPhone anew, this time as
  // linked.
  expect(screen.queryByLabelText("Customer phone")).toBeNull();
  expect(screen.getByText(/^01711000002/)).toBeDefined();
});

test("labels are added one after the other, once each, and a refused one goes again", async () => {
  await openPanel();
  const section = within(
    screen.getByRole("heading", { name: "Labels" }).parentElement as HTMLElement,
  );
  const add = section.getByLabelText<HTMLInputElement>("Add a label");
  await userEvent.click(section.getByRole("button", { name: "+ Wholesale" }));
  // The first text is trimmed to vip and matches the held VIP regardless of case, so nothing is
  // added. The second ends after 24 characters, at "everythi".
  await userEvent.type(add, " vip {Enter}Sends photos of everything she wants{Enter}");
  await userEvent.click(section.getByRole("button", { name: "Remove label VIP" }));
  await waitFor(() => expect(labels()).toEqual(["Wholesale", "Sends photos of everythi"]));

  // Labels need more than the view right. The refused label must leave the list again while the
  // saved one stays.
  setRights("view");
  await userEvent.click(section.getByRole("button", { name: "+ Important" }));
  expect((await section.findByRole("alert")).textContent).toMatch(/may not change/);
  expect(section.queryByText("Important")).toBeNull();
  expect(section.getByText("Wholesale")).toBeDefined();
});
