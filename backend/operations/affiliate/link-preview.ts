/*
 * Answers chat and social apps with a small page that describes the target of a short link. The
 * redirect service asks `wantsPreview` first and, for these apps, lets `sendPreview` finish the
 * response instead of redirecting.
 */
import type { IncomingMessage, ServerResponse } from "node:http";
import { productKeyOfPath } from "../../../src/affiliate/product-key";
import { resolveHttpUrl } from "../../../src/lib/links";
import { html } from "../../html";
import { siteOrigin } from "../../site-origin";
import type { Store } from "../../store";
import { findRatedProduct } from "./rates";
import type { StoredLink } from "./stored-links";

/** Apps that show a preview of a link. They read its page but run no scripts. */
const PREVIEW_READERS =
  /facebookexternalhit|facebot|whatsapp|viber|telegrambot|twitterbot|linkedinbot|slackbot|discordbot/i;

/**
 * A request without a user agent counts as a browser and is redirected.
 */
export const wantsPreview = ({ headers }: IncomingMessage): boolean =>
  PREVIEW_READERS.test(headers["user-agent"] ?? "");

/** Sends the title and picture behind a short link. */
export function sendPreview(
  response: ServerResponse,
  { path, title }: StoredLink,
  store: Pick<Store, "get">,
): void {
  // Pages that are not products have no key, so nothing is found and the link's own title is used.
  // An empty title falls through as well, down to the general line about Zemora.
  const product = findRatedProduct(store, productKeyOfPath(path) ?? "");
  const name = product?.title || title;
  const shown = name ? `${name} — Zemora` : "Zemora — from Japan to Bangladesh";
  response.writeHead(200, {
    "Content-Type": "text/html; charset=utf-8",
    "Cache-Control": "no-store",
  });
  // The `html` tag escapes the inserted values, so a quote in a title cannot end the attribute
  // around it. The picture needs a full address, as apps load it from outside the site.
  response.end(
    html`<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<title>${shown}</title>
<meta name="robots" content="noindex">
<meta property="og:site_name" content="Zemora">
<meta property="og:type" content="website">
<meta property="og:title" content="${shown}">
<meta property="og:image" content="${resolveHttpUrl(product?.imageUrl || "/og-zemora.png", siteOrigin())}">
<meta name="twitter:card" content="summary_large_image">
</head>
<body><a href="${path}">${shown}</a></body>
</html>`.text,
  );
}
