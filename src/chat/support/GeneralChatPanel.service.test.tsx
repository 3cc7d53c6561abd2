/*
 * Drives the rendered panel the way a visitor would, by typing and clicking, and checks both the
 * screen and the documents in `backend.store`. The helpers read the chat's id from localStorage at
 * each call, so they follow whichever chat the panel has at that moment. Only interval timers are
 * faked: a guest's panel gets news when a test calls `nextPoll`, while a signed-in customer's
 * panel gets it without a tick. The tests share one backend, so what a test stores in the browser
 * and in `chats` is removed after it.
 */
import { act, cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { addMessage } from "../../../backend/worker/chat-store";
import { MINUTE_MS } from "../../lib/time";
import { auth } from "../../platform/handles";
import { TEAM_INBOX_ADDRESS } from "../../platform/operator";
import { GeneralChatPanel } from "./GeneralChatPanel";

const user = userEvent.setup();
const onReply = vi.fn();
const onSent = vi.fn();
const showPanel = () => render(<GeneralChatPanel active onReply={onReply} onSent={onSent} />);

const composer = () => screen.getByRole<HTMLTextAreaElement>("textbox", { name: "Message" });
/**
 * `user.type` treats braces and square brackets as key names, so `text` can't contain them
 * literally.
 */
const write = (text: string) => user.type(composer(), `${text}{Enter}`);
const sees = (text: string | RegExp) => screen.findByText(text, {});

const chatsOfTeam = () => backend.store.find({ collection: "chats" });
/**
 * Writes straight to the store, past the panel, as if the team had answered from somewhere else.
 */
const teamAnswers = (chatId: string, text: string) =>
  backend.store.write((batch) =>
    addMessage(batch, chatId, { sender: "admin", senderName: "Sadia", text }, Date.now()),
  );
/**
 * Falls back to an empty string, so a test can poll for the moment when the browser has no chat.
 */
const storedId = () => localStorage.getItem("zemora_chat_general_id") ?? "";
const storedChat = () => backend.store.get(`chats/${storedId()}`);
/** A guest's panel polls every four seconds. */
const nextPoll = () => act(() => vi.advanceTimersByTime(4_000));

const letAssistantAnswer = (web: "auto" | "off") =>
  backend.documents.setAll([["agentSettings/main", { channels: { web } }]]);

/**
 * Accounts outlive a test and several tests sign in as Mina, so a failed creation is ignored and
 * the sign-in decides whether the account is usable.
 */
async function signIn(name: string) {
  const email = `${name.toLowerCase()}@zemora.example`;
  await backend.accounts.create({ email, password: "secret", name }).catch(() => {});
  await signInWithEmailAndPassword(auth, email, "secret");
}

beforeEach(() => {
  // `setTimeout` stays real, because the test with the delayed answer waits 50 ms with it.
  vi.useFakeTimers({ toFake: ["setInterval", "clearInterval"] });
  vi.clearAllMocks();
  vi.spyOn(console, "error").mockImplementation(() => {});
  letAssistantAnswer("off");
});
afterEach(async () => {
  // Unmounting comes first, so that the panel can't react to the sign-out and the deletions below.
  // It also has to clear its intervals while the fake timers that made them are still in place.
  cleanup();
  vi.useRealTimers();
  await signOut(auth);
  localStorage.clear();
  backend.store.write((batch) => {
    for (const { path } of chatsOfTeam()) batch.delete(path);
  });
});

test("a guest's chat goes on after a reload, with answers from the team", async () => {
  // Overrides the "off" from `beforeEach`, and has to come before the panel sends anything.
  letAssistantAnswer("auto");
  const { unmount } = showPanel();
  await sees(/I’m Zemu/);
  await user.click(screen.getByRole("button", { name: "Talk to a person" }));
  await expect.poll(() => onSent).toHaveBeenCalledOnce();
  expect(screen.queryByRole("button", { name: "Talk to a person" })).toBeNull();
  expect(localStorage.getItem("zemora_chat_general_token")).toBeTruthy();
  // Nothing in this file empties the outbox, so the exact count relies on this test being the
  // first that causes a letter.
  await expect.poll(() => backend.outbox.list()).toHaveLength(1);

  // Waits until the assistant's answer is stored before the single tick. An earlier tick could
  // fetch the chat without the answer, and no other tick would follow.
  await expect.poll(() => storedChat()?.unreadForCustomer).toBe(1);
  nextPoll();
  await sees(/^Of course/);
  await expect
    .poll(() => onReply)
    .toHaveBeenCalledExactlyOnceWith(expect.stringMatching(/^Of course/));
  unmount();
  // Forgets the call from before the reload, so that the checks below count only what the second
  // panel reports.
  onReply.mockClear();

  showPanel();
  await sees(/^Of course/);
  // The old answer is part of the first list that the new panel loads, and such a list is shown
  // without being announced.
  expect(onReply).not.toHaveBeenCalled();
  teamAnswers(storedId(), "Sadia here, how can I help?");
  nextPoll();
  await sees("Sadia here, how can I help?");
  // The label joins the sender's name and the team's, because the message isn't from the assistant
  // and its name isn't just "Zemora".
  expect(screen.getByText("Sadia · Zemora team")).toBeTruthy();
  await expect.poll(() => onReply).toHaveBeenCalledExactlyOnceWith("Sadia here, how can I help?");
});

test("what could not be sent stays in the composer", async () => {
  showPanel();
  await sees(/I’m Zemu/);
  // The failure is used up by the next request, so the second Enter below reaches the backend.
  vi.spyOn(globalThis, "fetch").mockRejectedValueOnce(new TypeError("Failed to fetch"));
  await write("Is my camera allowed?");
  expect((await screen.findByRole("alert")).textContent).toBe("Network error — please try again.");
  expect(composer().value).toBe("Is my camera allowed?");
  // A failed first message must not leave the id of a chat behind.
  expect(storedId()).toBe("");

  await user.keyboard("{Enter}");
  await sees("Delivered");
  expect(composer().value).toBe("");
  expect(screen.queryByRole("alert")).toBeNull();
});

const messagesOfTeam = () => backend.store.find({ collection: `chats/${storedId()}/messages` });

test("a guest's message whose answer was lost is there once, however often it is sent", async () => {
  showPanel();
  // Keeps the real function before it is replaced; calling `globalThis.fetch` inside the mock
  // would call the mock again without end.
  const { fetch } = globalThis;
  const lossy = vi.spyOn(globalThis, "fetch").mockImplementation(async (...request) => {
    // The request is carried out first and only its answer is dropped, so the message is stored
    // although the panel sees a failure.
    const answer = await fetch(...request);
    if (String(request[0]).endsWith("/send")) throw new TypeError("Failed to fetch");
    return answer;
  });
  await write("Is my camera allowed?");
  await expect.poll(() => composer().value).toBe("Is my camera allowed?");
  lossy.mockRestore();
  await user.keyboard("{Enter}");
  await expect.poll(() => composer().value).toBe("");
  await sees("Delivered");
  // The text was sent at least twice, so the repeat has to be recognised as the same message.
  expect(messagesOfTeam()).toHaveLength(1);
  await expect.poll(() => backend.outbox.list().at(0)?.to).toBe(TEAM_INBOX_ADDRESS);
});

test("a guest whose chat is no longer known writes on in a new one", async () => {
  showPanel();
  await write("First");
  await sees("Delivered");
  const first = storedId();
  // The browser still has the deleted chat's id when "Second" is sent.
  backend.store.write((batch) => batch.delete(`chats/${first}`));
  await write("Second");
  // The expected array has one element, so this also proves that the deleted chat didn't come back
  // beside the new one.
  await expect.poll(chatsOfTeam).toMatchObject([{ data: { lastMessage: "Second" } }]);
  expect(storedId()).toBe(chatsOfTeam()[0]?.id);
  await sees("Second");
  await expect.poll(() => screen.queryByText("First")).toBeNull();
});

test("an answer stays there when an older state of the chat arrives after it", async () => {
  showPanel();
  await write("Is my camera allowed?");
  await sees("Delivered");
  const { fetch } = globalThis;
  let older: Response | undefined;
  let release = () => {};
  // The promise's callback runs at once, so `release` is the real opener before the mock can wait
  // at the door.
  const door = new Promise<void>((open) => {
    release = open;
  });
  // Holds back only one answer; the second poll uses the real `fetch` and overtakes it.
  vi.spyOn(globalThis, "fetch").mockImplementationOnce(async (...request) => {
    older = await fetch(...request);
    await door;
    return older;
  });
  nextPoll();
  // The older state must have been read from the backend before the team answers, or it would
  // contain the answer too and prove nothing.
  await expect.poll(() => older).toBeDefined();
  teamAnswers(storedId(), "It is.");
  nextPoll();
  await sees("It is.");
  release();
  // The body counts as used once the panel has begun to read the late answer. The pause after it
  // gives the panel time to show a wrong state, if it would.
  await expect.poll(() => older?.bodyUsed).toBe(true);
  await act(() => new Promise((done) => setTimeout(done, 50)));
  expect(screen.getByText("It is.")).toBeTruthy();
});

test("a guest who signs in keeps the chat, and nobody else gets it", async () => {
  showPanel();
  await write("Is my camera allowed?");
  await sees("Delivered");
  const chatId = storedId();

  await signIn("Mina");
  // The chat now belongs to the account, so the guest's token is no longer needed and has to
  // disappear from the browser.
  await expect.poll(() => storedChat()?.customer).toMatchObject({ uid: auth.currentUser?.uid });
  await expect.poll(() => localStorage.getItem("zemora_chat_general_token")).toBeNull();
  teamAnswers(chatId, "It is.");
  await sees("It is.");
  expect(screen.getByText("Is my camera allowed?")).toBeTruthy();
  await write("Thank you!");
  await expect.poll(() => storedChat()?.lastMessage).toBe("Thank you!");
  expect(storedId()).toBe(chatId);

  await signOut(auth);
  await signIn("Rafi");
  // The next person in the same browser must not inherit the id of Mina's chat.
  await expect.poll(storedId).toBe("");
  expect(screen.queryByText("It is.")).toBeNull();
});

test("a guest who writes on right after signing in stays in the same chat", async () => {
  showPanel();
  await write("Is my camera allowed?");
  await sees("Delivered");
  const chatId = storedId();
  const { fetch } = globalThis;
  // Requests with this piece in their address never get an answer, so the message has to find its
  // chat without waiting for them.
  vi.spyOn(globalThis, "fetch").mockImplementation((...request) =>
    String(request[0]).includes("/chat-general?") ? new Promise(() => {}) : fetch(...request),
  );
  await signIn("Mina");
  await write("It is a small one.");
  await expect.poll(() => storedChat()?.lastMessage).toBe("It is a small one.");
  expect(storedId()).toBe(chatId);
});

test("a customer's chat is live, e-mails the team once in ten minutes, and leaves with them", async () => {
  await signIn("Mina");
  // Letters from earlier tests are still in the outbox, so this test counts the difference from
  // its start.
  const toTeam = () => backend.outbox.list().filter(({ to }) => to === TEAM_INBOX_ADDRESS).length;
  const lettersBefore = toTeam();
  const letters = () => toTeam() - lettersBefore;
  showPanel();
  await write("Hello");
  await sees("Delivered");
  await expect.poll(letters).toBe(1);
  // The time of the letter must be stored before the next message, since it is what holds back a
  // second letter.
  await expect.poll(() => storedChat()?.lastAdminEmailAt).toBeGreaterThan(0);
  expect(storedChat()).toMatchObject({ customer: { name: "Mina", uid: auth.currentUser?.uid } });

  await write("Are you there?");
  await sees("Are you there?");
  teamAnswers(storedId(), "Yes!");
  await sees("Yes!");
  await expect.poll(() => storedChat()?.unreadForCustomer).toBe(0);
  expect(letters()).toBe(1);

  // Moves the last letter 11 minutes into the past, just beyond the ten-minute limit, instead of
  // moving the clock, which isn't faked.
  const longAgo = { lastAdminEmailAt: Date.now() - 11 * MINUTE_MS };
  backend.store.write((batch) => batch.update(`chats/${storedId()}`, longAgo));
  // The page receives both messages in the right order.
  teamAnswers(storedId(), "Anything else?");
  await sees("Anything else?");
  await write("Still there?");
  await expect.poll(letters).toBe(2);

  // The panel stays mounted here, so it has to drop the customer's messages by itself.
  await signOut(auth);
  await sees(/I’m Zemu/);
  expect(screen.queryByText("Yes!")).toBeNull();
  await signIn("Rafi");
  await expect.poll(storedId).toBe("");
  expect(screen.queryByText("Yes!")).toBeNull();
  expect(onReply).not.toHaveBeenCalledWith(expect.stringMatching(/^Hello/));
});
