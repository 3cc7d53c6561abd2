/*
 * Serves the stored letters at a single address, where the query decides what is sent.
 * `attachment` answers with a PDF; otherwise the page lists the letters and opens the one that
 * `letter` names. The content of a letter is put in a sandboxed frame, apart from the page's own
 * markup.
 */
import { safeHttpUrl } from "../src/lib/links";
import { Html, html, sendPage } from "./html";
import type { Service } from "./http";
import type { LocalOutbox, SentLetter } from "./outbox";

/**
 * On narrow screens only one column is visible, and the presence of an iframe decides which: an
 * open letter hides the list, and without one the article is hidden.
 */
const STYLE = new Html(`
  main { display: grid; grid-template-columns: 22rem 1fr; max-width: none; height: 100vh; padding: 0; }
  nav { overflow-y: auto; border-right: 1px solid #e5e7eb; }
  h1 { padding: 20px 20px 12px; margin: 0; }
  nav a { display: block; padding: 12px 20px; border-top: 1px solid #e5e7eb; color: inherit;
    text-decoration: none; }
  nav a:hover { background: #f8faf9; }
  nav a[aria-current] { background: #edf7f2; }
  small { display: block; color: #59636e; font-size: 14px; }
  article { display: flex; flex-direction: column; min-width: 0; }
  header { padding: 20px; border-bottom: 1px solid #e5e7eb; }
  h2 { margin: 0; font-size: 20px; line-height: 28px; }
  ul { margin: 8px 0 0; padding: 0; list-style: none; font-size: 14px; }
  li { overflow: hidden; white-space: nowrap; text-overflow: ellipsis; }
  iframe { flex: 1; width: 100%; border: 0; }
  .file { display: inline-block; margin-top: 8px; padding: 8px 12px; border: 1px solid #d1d5db;
    border-radius: 10px; font-size: 14px; text-decoration: none; }
  .file::before { content: "PDF"; margin-right: 8px; padding: 2px 6px; border-radius: 4px;
    background: #b91c1c; color: #fff; font-size: 11px; font-weight: 700; }
  pre { max-height: 40vh; overflow: auto; white-space: pre-wrap; font: inherit; font-size: 14px; }
  .empty { margin: auto; padding: 20px; }
  .back { display: none; }
  @media (max-width: 48rem) {
    main { grid-template-columns: 1fr; }
    main:has(iframe) nav, main:not(:has(iframe)) article { display: none; }
    .back { display: inline-block; padding: 8px 0; }
  }
`);

/**
 * The fixed time zone makes the times independent of the server's own setting.
 */
const timeOf = ({ sentAt }: SentLetter): string =>
  new Date(sentAt).toLocaleString("en-GB", {
    dateStyle: "medium",
    timeStyle: "short",
    timeZone: "Asia/Dhaka",
  });

/**
 * A plain text goes through `html`, which escapes it, because the frame reads its content as
 * markup: "1 < 2" becomes "1 &#60; 2".
 */
const contentOf = (letter: SentLetter): string =>
  letter.html ?? html`<pre style="white-space: pre-wrap; font: inherit">${letter.text}</pre>`.text;

/**
 * The sandbox allows neither scripts nor the page's origin, so a letter's markup can't run code or
 * reach this page. Pop-ups are allowed because the base target opens each link in a new tab. The
 * links in the header stand outside the frame, so they pass `safeHttpUrl` first, which drops
 * addresses such as "javascript:".
 */
const openLetter = (letter: SentLetter): Html => html`
  <header>
    <a class="back" href="/outbox">All letters</a>
    <h2>${letter.subject}</h2>
    <small>To ${letter.to}, ${timeOf(letter)}</small>
    ${letter.html && html`<small>From ${letter.from}, answers to ${letter.replyTo}</small>`}
    ${
      letter.attached &&
      html`<a class="file" href="/outbox?attachment=${letter.id}" target="_blank">${letter.attached}</a>`
    }
    <ul>${letter.links
      ?.filter(safeHttpUrl)
      .map(
        (link) => html`<li><a href="${link}" target="_blank" rel="noopener">${link}</a></li>`,
      )}</ul>
    ${letter.html && html`<details><summary>As plain text</summary><pre>${letter.text}</pre></details>`}
  </header>
  <iframe title="Letter" sandbox="allow-popups allow-popups-to-escape-sandbox"
    srcdoc="${`<base target="_blank"><style>body { font: 16px/1.5 system-ui, sans-serif; margin: 20px }</style>${contentOf(letter)}`}"></iframe>`;

/** The page that shows the letters. */
export const createOutboxService = (
  outbox: Pick<LocalOutbox, "list" | "attachmentOf">,
): Service => ({
  matches: (path) => path === "/outbox",
  handle({ response, url }) {
    // Without the parameter this looks for number 0, which no letter has, since SQLite starts to
    // number rows at 1.
    const pdf = outbox.attachmentOf(Number(url.searchParams.get("attachment")));
    if (pdf) {
      response.writeHead(200, {
        "Content-Type": "application/pdf",
        "X-Content-Type-Options": "nosniff",
      });
      response.end(pdf);
      return;
    }
    const letters = outbox.list();
    // Only listed letters can be opened. The number of an older one shows the page as if none were
    // chosen.
    const open = letters.find(({ id }) => id === Number(url.searchParams.get("letter")));
    const list = letters.map(
      (
        letter,
      ) => html`<a href="/outbox?letter=${letter.id}" ${letter === open && html`aria-current="true"`}>
        ${letter.subject}<small>${letter.to}</small><small>${timeOf(letter)}</small></a>`,
    );
    // With no letters this text stands in both columns, because narrow screens hide the article
    // and would otherwise show only the heading.
    const empty = letters.length === 0 ? "No letter has been sent yet." : "Choose a letter.";
    sendPage(response, {
      title: "Outbox",
      style: STYLE,
      body: html`<main>
        <nav><h1>Outbox</h1>${letters.length === 0 && html`<p class="empty">${empty}</p>`}${list}</nav>
        <article>${open ? openLetter(open) : html`<p class="empty">${empty}</p>`}</article>
      </main>`,
    });
  },
});
