/*
 * Fails one of two pictures, brings the connection back twice and counts the reloads through a spy
 * on the `src` setter.
 */
import { expect, test, vi } from "vitest";
import { retryPictures } from "./retry-pictures";

test("pictures that failed without a connection are asked for again when it is back", () => {
  retryPictures();
  document.body.innerHTML = '<img id="lost" src="/a.png"><img id="here" src="/b.png">';
  const asked = vi.spyOn(HTMLImageElement.prototype, "src", "set");
  // This event doesn't bubble, so it reaches the listener on `document` only in the capture phase.
  document.querySelector("#lost")?.dispatchEvent(new Event("error"));

  window.dispatchEvent(new Event("online"));
  // The first event emptied the set, so the second must ask for nothing.
  window.dispatchEvent(new Event("online"));
  expect(asked.mock.calls).toEqual([["/a.png"]]);
});
