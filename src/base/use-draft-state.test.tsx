import { act, renderHook } from "@testing-library/react";
import { BrowserRouter } from "react-router";
import { expect, test } from "vitest";
import { entryKey } from "./entry-key";
import { useSignIn } from "./history-state";
import { useDraftState, useDraftTexts } from "./use-draft-state";

const openPage = () =>
  renderHook(() => useDraftState("title", (kept) => kept ?? ""), { wrapper: BrowserRouter });

test("what was typed on the first page of a tab is there after a reload", () => {
  history.replaceState(null, "", "/seller/products/new");
  const page = openPage();
  act(() => page.result.current.set(() => "Lamp"));
  // The draft also depends on the history entry.
  entryKey("default");
  page.unmount();
  expect(openPage().result.current.value).toBe("Lamp");

  history.pushState(null, "", "/seller/products/lamp/edit");
  expect(openPage().result.current.value).toBe("");
});

test("what was typed is there again for whoever had to sign in meanwhile", () => {
  history.replaceState({ key: "first" }, "", "/seller/products/new?from=list");
  const page = openPage();
  act(() => page.result.current.set(() => "Lamp"));
  page.unmount();
  const { result } = renderHook(() => useSignIn(), { wrapper: BrowserRouter });
  act(() => result.current());
  const { to, state } = history.state.usr.returnTarget;
  history.pushState({ key: "later", usr: state }, "", to);
  expect(openPage().result.current.value).toBe("Lamp");
});

test("each of many small forms keeps what was typed in it, and the others leave nothing", () => {
  sessionStorage.clear();
  const openForm = (name: string) =>
    renderHook(() => useDraftTexts(name, { kg: "", note: "none" }), { wrapper: BrowserRouter });
  const form = openForm("parcel 1");
  openForm("parcel 2");
  act(() => form.result.current.type({ kg: "1.4" }));
  expect(sessionStorage).toHaveLength(1);
  form.unmount();
  const again = openForm("parcel 1");
  expect(again.result.current.typed).toEqual({ kg: "1.4", note: "none" });

  act(() => again.result.current.forget());
  again.unmount();
  expect(openForm("parcel 1").result.current.typed).toEqual({ kg: "", note: "none" });
});
