/*
 * Sends letters straight to an outbox and reads them back through the HTTP page that serves it.
 * The steps build on one another: the empty page has to be checked before the first letter is
 * sent, and later positions in the list depend on what was sent before.
 */
import { afterAll, beforeAll, expect, it } from "vitest";
import { openDatabase } from "./data-folder";
import { createOutbox, createOutboxService } from "./outbox";
import { serve } from "./testing/serve";

const outbox = createOutbox(openDatabase(null));
let server: Awaited<ReturnType<typeof serve>>;

beforeAll(async () => {
  server = await serve(createOutboxService(outbox));
});

afterAll(() => server.stop());

/**
 * Parses the answer into a document, so that the checks see text and attributes as a browser
 * would, after unescaping.
 */
async function open(query = ""): Promise<Document> {
  const response = await fetch(`http://127.0.0.1:${server.port}/outbox${query}`);
  return new DOMParser().parseFromString(await response.text(), "text/html");
}

it("shows the letters, newest first, and opens one in a frame that runs nothing", async () => {
  expect((await open()).body.textContent).toContain("No letter has been sent yet.");
  outbox.send({ to: "rina@example.com", subject: "First", text: "1 < 2" });
  outbox.send({
    to: "rina@example.com",
    subject: "<img src=x onerror=alert(1)>",
    html: '<a href="https://example.com">Open</a>',
    links: ["https://example.com/a?b=1&c=2", "javascript:alert(1)"],
  });

  const list = await open();
  const letters = [...list.querySelectorAll("nav a")];
  // Had the subject been taken as markup, the first child would be an image without text.
  expect(letters.map(({ firstChild }) => firstChild?.textContent?.trim())).toEqual([
    "<img src=x onerror=alert(1)>",
    "First",
  ]);

  // Only the query of the link is used, since `open` adds the server's address itself.
  const newest = await open(new URL((letters[0] as HTMLAnchorElement).href).search);
  const frame = newest.querySelector("iframe");
  expect(frame?.getAttribute("srcdoc")).toContain('<a href="https://example.com">Open</a>');
  expect(frame?.getAttribute("sandbox")).not.toMatch(/scripts|same-origin/);
  // The "javascript:" link must be gone, and the "&" of the other must come through escaping
  // unchanged.
  expect([...newest.querySelectorAll("li a")].map(({ textContent }) => textContent)).toEqual([
    "https://example.com/a?b=1&c=2",
  ]);

  // The list starts with the newest letter, so index 1 is "First". Reading the attribute undoes
  // one layer of escaping; the "&#60;" that remains is the letter's own.
  const first = await open(`?letter=${outbox.list()[1]?.id}`);
  expect(first.querySelector("iframe")?.getAttribute("srcdoc")).toContain("1 &#60; 2");
});
