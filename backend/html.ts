/*
 * Builds pages from templates in which plain values are escaped and `Html` values go in as they
 * are. `html` passes each inserted value through `render` and wraps the result in `Html` again, so
 * templates can be nested without being escaped twice. `sendPage` fills such a template and ends
 * the response with it.
 */
import type { ServerResponse } from "node:http";

/** Markup that is safe to insert into a page. */
export class Html {
  constructor(readonly text: string) {}
}

/**
 * One pass replaces all five characters, so the "&" of a new entity isn't escaped again: "<"
 * becomes "&#60;". Quotes are included because values also stand in attributes, such as `lang`.
 */
const escaped = (text: string): string =>
  text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);

/**
 * Lists are joined without a separator, each entry by the same rules. Null, undefined and false
 * leave nothing, which allows `condition && markup`, but 0 is shown as "0".
 */
const render = (value: unknown): string => {
  if (value instanceof Html) return value.text;
  if (Array.isArray(value)) return value.map(render).join("");
  return value === null || value === undefined || value === false ? "" : escaped(String(value));
};

/** Builds markup and escapes every inserted value, except markup. */
export const html = (parts: TemplateStringsArray, ...values: unknown[]): Html =>
  new Html(String.raw({ raw: parts }, ...values.map(render)));

const STYLE = new Html(`
  :root { color-scheme: light; font: 16px/1.5 Inter, system-ui, sans-serif; color: #191919; }
  * { box-sizing: border-box; }
  body { margin: 0; background: #fff; overflow-wrap: anywhere; }
  main { max-width: 28rem; margin: 0 auto; padding: max(24px, 6vh) 20px 24px; }
  h1 { margin: 0 0 8px; font-size: 20px; line-height: 28px; }
  p { margin: 0 0 20px; color: #59636e; }
  a { color: #146b52; }
  label { display: block; font-size: 14px; font-weight: 600; }
  input, .button { width: 100%; min-height: 44px; border-radius: 10px; font: inherit; }
  input { margin: 6px 0 16px; padding: 0 12px; border: 1px solid #d1d5db; font-weight: 400; }
  .button { display: flex; align-items: center; justify-content: center; padding: 0 16px;
    border: 1px solid #191919; background: #191919; color: #fff; font-weight: 600;
    text-decoration: none; cursor: pointer; }
  .button:hover { background: #333; }
  .error { color: #b91c1c; }
  :focus-visible { outline: 2px solid #2563eb; outline-offset: 2px; }
`);

/** Sends one of the back end's own small pages. */
export function sendPage(
  response: ServerResponse,
  {
    title,
    body,
    style,
    status = 200,
    lang = "en",
  }: { title: string; body: Html; style?: Html; status?: number; lang?: string },
): void {
  response.writeHead(status, {
    "Content-Type": "text/html; charset=utf-8",
    "Cache-Control": "no-store",
    "Referrer-Policy": "no-referrer",
  });
  // Without a `style`, the value is undefined and adds nothing after the shared rules.
  response.end(
    html`<!doctype html>
<html lang="${lang}">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>${STYLE}${style}</style>
</head>
<body>${body}</body>
</html>`.text,
  );
}
