import { safeHttpUrl } from "../src/lib/links";
import type { Sql } from "./data-folder";
import { Html, html, sendPage } from "./html";
import type { Service } from "./http";

export type Letter = {
  to: string;
  subject: string;
  /** A whole page or a part of one; without it people read `text`. */
  html?: string;
  text?: string;
  /** What the letter asks to open, for those who don't want to search it. */
  links?: string[];
};

export type SentLetter = Letter & { id: number; sentAt: number };

export type Outbox = ReturnType<typeof createOutbox>;

/** Keeps the letters that a hosted project would have sent. */
export function createOutbox(sql: Sql) {
  sql.exec(
    "CREATE TABLE IF NOT EXISTS letters (id INTEGER PRIMARY KEY, sentAt INTEGER, letter TEXT)",
  );
  const insert = sql.prepare("INSERT INTO letters (sentAt, letter) VALUES (?, ?)");
  const newest = sql.prepare("SELECT id, sentAt, letter FROM letters ORDER BY id DESC LIMIT 200");
  const forgetOld = sql.prepare(
    "DELETE FROM letters WHERE id <= (SELECT max(id) FROM letters) - 1000",
  );

  return {
    send(letter: Letter): void {
      insert.run(Date.now(), JSON.stringify(letter));
      forgetOld.run();
    },

    /** The last 200 letters, newest first. */
    list(): SentLetter[] {
      const rows = newest.all() as { id: number; sentAt: number; letter: string }[];
      return rows.map(({ id, sentAt, letter }) => ({ ...JSON.parse(letter), id, sentAt }));
    },
  };
}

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
  .empty { margin: auto; padding: 20px; }
  .back { display: none; }
  @media (max-width: 48rem) {
    main { grid-template-columns: 1fr; }
    main:has(iframe) nav, main:not(:has(iframe)) article { display: none; }
    .back { display: inline-block; padding: 8px 0; }
  }
`);

const timeOf = ({ sentAt }: SentLetter): string =>
  new Date(sentAt).toLocaleString("en-GB", {
    dateStyle: "medium",
    timeStyle: "short",
    timeZone: "Asia/Dhaka",
  });

const contentOf = (letter: Letter): string =>
  letter.html ?? html`<pre style="white-space: pre-wrap; font: inherit">${letter.text}</pre>`.text;

const openLetter = (letter: SentLetter): Html => html`
  <header>
    <a class="back" href="/outbox">All letters</a>
    <h2>${letter.subject}</h2>
    <small>To ${letter.to}, ${timeOf(letter)}</small>
    <ul>${letter.links
      ?.filter(safeHttpUrl)
      .map(
        (link) => html`<li><a href="${link}" target="_blank" rel="noopener">${link}</a></li>`,
      )}</ul>
  </header>
  <iframe title="Letter" sandbox="allow-popups allow-popups-to-escape-sandbox"
    srcdoc="${`<base target="_blank"><style>body { font: 16px/1.5 system-ui, sans-serif; margin: 20px }</style>${contentOf(letter)}`}"></iframe>`;

/** The page on which people read the letters. */
export const createOutboxService = (outbox: Outbox): Service => ({
  matches: (path) => path === "/outbox",
  handle({ response, url }) {
    const letters = outbox.list();
    const open = letters.find(({ id }) => id === Number(url.searchParams.get("letter")));
    const list = letters.map(
      (
        letter,
      ) => html`<a href="/outbox?letter=${letter.id}" ${letter === open && html`aria-current="true"`}>
        ${letter.subject}<small>${letter.to}</small><small>${timeOf(letter)}</small></a>`,
    );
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
