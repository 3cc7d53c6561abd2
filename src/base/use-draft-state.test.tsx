/*
 * Tests the draft hooks against the real draft storage, with only the session and the browser's
 * locks replaced. A visit is played by rendering a hook, typing through it, unmounting it and
 * rendering it again. Between the two, a test changes the storage, user, address or clock to stand
 * for what happened meanwhile.
 */
import { act, cleanup, renderHook } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { claimDrafts } from "../platform/drafts";
import { useDraftState, useDraftTexts } from "./use-draft-state";
import { useRecordForm } from "./use-record-form";

const session = vi.hoisted(() => ({
  currentUser: null as { uid: string } | null,
  authStateReady: async () => {},
}));
vi.mock("../platform/handles", () => ({ auth: session }));

/**
 * The user is changed before the drafts are claimed, so both agree on who is signed in.
 */
const signIn = (uid: string | null) => {
  session.currentUser = uid ? { uid } : null;
  claimDrafts(uid);
};

/** Whether the tab is open in which the text was typed. */
let isFirstTabOpen = true;

const open = <T,>(useForm: () => T) => renderHook(useForm).result;
const openTitle = () => open(() => useDraftState("title", (kept) => String(kept ?? "")));

beforeEach(() => {
  vi.stubGlobal("navigator", {
    locks: {
      // Requests do nothing here. Only the answer of `query` tells which tabs are open.
      request: async () => {},
      query: async () => ({ held: isFirstTabOpen ? [{ name: "zemora.tab.first" }] : [] }),
    },
  });
  isFirstTabOpen = true;
  history.replaceState(null, "", "/seller/products/new");
  signIn("mina");
});
afterEach(() => {
  cleanup();
  localStorage.clear();
  sessionStorage.clear();
  vi.unstubAllGlobals();
});

/**
 * Session storage belongs to one tab, so a new tab starts with it empty. The drafts in local
 * storage are marked as those of tab "first", which the lock list reports as open or closed.
 */
function openNewTab() {
  sessionStorage.clear();
  for (const [key, draft] of Object.entries(localStorage)) {
    localStorage.setItem(key, JSON.stringify({ ...JSON.parse(draft), tab: "first" }));
  }
}

function closeTab() {
  isFirstTabOpen = false;
  openNewTab();
}

test.each<[does: string, act: () => void, then: string]>([
  ["reloads the page", () => {}, "Lamp"],
  ["closes the tab", closeTab, "Lamp"],
  ["opens a second tab beside it", openNewTab, ""],
  ["signs out", () => signIn(null), ""],
  ["lets somebody else sign in", () => signIn("rafi"), ""],
  ["opens another page", () => history.pushState(null, "", "/seller/products/lamp/edit"), ""],
  ["comes back after 8 days", () => vi.setSystemTime(Date.now() + 8 * 86_400_000), ""],
])("what was typed, for somebody who %s", async (_does, then, expected) => {
  // Only the date is faked, so that promises and timers go on working.
  vi.useFakeTimers({ toFake: ["Date"] });
  const title = openTitle();
  act(() => title.current.set(() => "Lamp"));
  cleanup();
  then();
  const again = openTitle();
  // A draft left by another tab is read asynchronously and arrives after the first render. The
  // waits let it reach the state, or show that it doesn't.
  await act(async () => {});
  await act(async () => {});
  expect(again.current.value).toBe(expected);
  vi.useRealTimers();
});

test("a guest’s text comes along into the account, and leaves with it", async () => {
  signIn(null);
  const title = openTitle();
  act(() => title.current.set(() => "Lamp"));
  // A guest's text stays out of local storage.
  expect(localStorage).toHaveLength(0);
  cleanup();
  signIn("mina");
  expect(openTitle().current.value).toBe("Lamp");
  cleanup();
  signIn(null);
  expect(openTitle().current.value).toBe("");
});

test("a text that can't be stored isn't lost without a question", () => {
  // `dispatchEvent` returns false when a listener cancels the event, which is how a page asks
  // before it is left.
  const isAsked = () => !dispatchEvent(new Event("beforeunload", { cancelable: true }));
  const title = openTitle();
  act(() => title.current.set(() => "Lamp"));
  expect(isAsked()).toBe(false);
  // Both storages inherit this method, so neither can take the text.
  vi.spyOn(Storage.prototype, "setItem").mockImplementation(() => {
    throw new Error("full");
  });
  act(() => title.current.set(() => "Lamp with shade"));
  expect(isAsked()).toBe(true);
  act(() => title.current.forget());
  expect(isAsked()).toBe(false);
});

test("each of many small forms keeps its own text, until its record has a newer one", () => {
  const openForm = (name: string, note = "none") =>
    open(() => useDraftTexts(name, { kg: "", note }));
  const form = openForm("parcel 1");
  openForm("parcel 2");
  act(() => form.current.type({ kg: "1.4", note: "broken" }));
  // The second form was opened but not typed in, so it stores nothing.
  expect(Object.keys(sessionStorage).filter((key) => key.includes("parcel"))).toHaveLength(1);
  cleanup();
  expect(openForm("parcel 1").current.typed).toEqual({ kg: "1.4", note: "broken" });
  // The note was typed when the field began as "none". It now begins as "sent back", so the typed
  // note is dropped, while the weight, which still begins empty, is kept.
  const later = openForm("parcel 1", "sent back");
  expect(later.current.typed).toEqual({ kg: "1.4", note: "sent back" });

  act(() => later.current.forget());
  expect(openForm("parcel 1").current.typed).toEqual({ kg: "", note: "none" });
});

test("a restored form takes over what others have changed, and asks about the same field", async () => {
  const openBook = (record: { title: string; city: string }) =>
    open(() => useRecordForm(record, "story"));
  const form = openBook({ title: "Tea", city: "Dhaka" });
  act(() => form.current.change({ title: "Green tea" }));
  cleanup();
  // Only the title was typed, so the city follows the record.
  expect(openBook({ title: "Tea", city: "Khulna" }).current.typed).toEqual({
    title: "Green tea",
    city: "Khulna",
  });
  const contested = openBook({ title: "Black tea", city: "Khulna" });
  const send = vi.fn(async () => ({ ok: true as const, data: undefined }));
  await act(() => contested.current.save(send));
  // `was` holds the title that the typing started from, "Tea", not the newer "Black tea", so the
  // receiver can notice the conflict. The untouched city isn't sent.
  expect(send).toHaveBeenCalledWith({ was: { title: "Tea" }, now: { title: "Green tea" } });
});
