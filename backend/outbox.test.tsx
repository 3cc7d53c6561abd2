/*
 * Runs the outbox page on a local server and follows a letter from `send` to what a browser would
 * get, including an attached PDF. All steps share one outbox, so their order matters: the empty
 * page comes first, and the letter with the PDF is sent only after the list of two has been
 * checked.
 */
import { afterAll, beforeAll, expect, it } from "vitest";
import { openDatabase } from "./data-folder";
import { createOutbox } from "./outbox";
import { createOutboxService } from "./outbox-page";
import { serve } from "./testing/serve";

/**
 * The first bytes of a PDF are enough, as the test only compares what comes back and nothing here
 * reads the file.
 */
const PDF = Buffer.from("%PDF-1.3");

const outbox = createOutbox(openDatabase(null));
let server: Awaited<ReturnType<typeof serve>>;

beforeAll(async () => {
  server = await serve(createOutboxService(outbox));
});

afterAll(() => server.stop());

/**
 * The parser doesn't run scripts or load images, so hostile markup in a letter can be examined as
 * plain nodes.
 */
async function open(query = ""): Promise<Document> {
  const response = await fetch(`http://127.0.0.1:${server.port}/outbox${query}`);
  return new DOMParser().parseFromString(await response.text(), "text/html");
}

it("lists the letters, newest first, and opens one in a frame without scripts", async () => {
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
  // The first child is the text before the two small lines with recipient and time. A subject that
  // became an element would have no text here.
  expect(letters.map(({ firstChild }) => firstChild?.textContent?.trim())).toEqual([
    "<img src=x onerror=alert(1)>",
    "First",
  ]);

  const newest = await open(new URL((letters[0] as HTMLAnchorElement).href).search);
  const frame = newest.querySelector("iframe");
  expect(frame?.getAttribute("srcdoc")).toContain('<a href="https://example.com">Open</a>');
  // Either of these permissions would give the letter's markup more than a passive view.
  expect(frame?.getAttribute("sandbox")).not.toMatch(/scripts|same-origin/);
  expect([...newest.querySelectorAll("li a")].map(({ textContent }) => textContent)).toEqual([
    "https://example.com/a?b=1&c=2",
  ]);

  // This letter has neither text nor markup of its own, only a file. It becomes the newest, so it
  // is the first in the list.
  outbox.send({ to: "a@example.com", subject: "Paper", attachment: { name: "Q.pdf", pdf: PDF } });
  const [paper] = outbox.list();
  const file = (await open(`?letter=${paper?.id}`)).querySelector("a.file");
  expect(file?.textContent).toBe("Q.pdf");
  // Follows the address that the page itself offers, so the link and the download are checked
  // together.
  const response = await fetch(`http://127.0.0.1:${server.port}${file?.getAttribute("href")}`);
  expect(response.headers.get("content-type")).toBe("application/pdf");
  expect(Buffer.from(await response.arrayBuffer())).toEqual(PDF);

  // Two letters are newer by now, which puts "First" at index 2.
  const first = await open(`?letter=${outbox.list()[2]?.id}`);
  expect(first.querySelector("iframe")?.getAttribute("srcdoc")).toContain("1 &#60; 2");
});
