// Draws the icons and the sharing picture from the site's own logo: node tools/brand.mjs
import { execFileSync } from "node:child_process";
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { chromium } from "playwright-core";
import { createElement as element } from "react";
import { renderToStaticMarkup } from "react-dom/server";
import { register } from "tsx/esm/api";
import { findChromium } from "./chromium.mjs";
import { FONT_FACE } from "./font-face.mjs";
import { root } from "./prepare.mjs";

register();
const { Glyph, Wordmark } = await import("../src/base/Logo.tsx");
const { COLORS, SERVICE_THEME } = await import("../src/base/tokens.ts");

const svg = (...children) =>
  renderToStaticMarkup(
    element("svg", { xmlns: "http://www.w3.org/2000/svg", viewBox: "8 8 64 64" }, ...children),
  );

const mark = svg(element(Glyph));

// In a browser's tab the mark is 16 pixels wide, and its lines need more weight.
const tabIcon = mark.replace('stroke-width="3.6"', 'stroke-width="5"');

/** The bag on a ground that fills the square; `zoom` enlarges it, `corner` rounds the square. */
const tile = ({ ground = "#000000", zoom = 1, corner = "0", sign = "" }) => `
  <style>
    div { height: 100vh; overflow: hidden; background: ${ground}; border-radius: ${corner}; }
    svg { transform: scale(${zoom}); }
  </style>
  <div>${svg(
    element(Glyph, { disc: "none" }),
    element("path", {
      d: sign,
      fill: "none",
      stroke: "#FFFFFF",
      strokeWidth: 3.2,
      strokeLinecap: "round",
    }),
  )}</div>`;

/** The smaller apps have a sign inside the bag: a purse's clasp, a link. */
const APPS = {
  wallet: { ground: COLORS.accent, sign: "M56 36h-8a4.5 4.5 0 0 0 0 9h8" },
  affiliate: {
    ground: SERVICE_THEME.proxy.ink,
    sign: "M38 36h-2a4.5 4.5 0 0 0 0 9h2M42 36h2a4.5 4.5 0 0 1 0 9h-2M37 40.5h6",
  },
};

const band = ["shop", "proxy", "auction"]
  .map((service) => `<i style="background: ${SERVICE_THEME[service].solid}"></i>`)
  .join("");

// Chats show only the middle of it, as a square.
const sharingPicture = `
  <style>
    body { box-sizing: border-box; height: 100vh; padding: 84px 0 100px; background: #FFFFFF;
      display: flex; flex-direction: column; justify-content: space-between; align-items: center;
      text-align: center; font: 500 34px "Plus Jakarta Sans"; color: ${COLORS.textSecondary}; }
    svg { width: auto; height: 116px; }
    h1, p { margin: 0; }
    h1 { font-size: 84px; font-weight: 800; line-height: 1.1; letter-spacing: -0.035em; color: ${COLORS.textPrimary}; }
    footer { position: fixed; inset: auto 0 0; display: grid; grid-template-columns: 1fr 1fr 1fr; height: 16px; }
  </style>
  ${renderToStaticMarkup(element(Wordmark)).replace("0 0 360 80", "8 0 228 80")}
  <h1>Buy from Japan.<br>Pay in Taka.</h1>
  <p>Delivered anywhere in Bangladesh</p>
  <footer>${band}</footer>`;

/** Stands at the top of letters, whatever ground the mail program gives them. */
const letterLogo = `
  <style>
    div { height: 100vh; display: flex; align-items: center; border-radius: 100vh; background: #000000; }
    svg { width: auto; height: 72vh; margin: auto; }
  </style>
  <div>${renderToStaticMarkup(element(Wordmark, { tone: "light" })).replace("0 0 360 80", "8 0 228 80")}</div>`;

const folder = join(root, "public");
const scratch = mkdtempSync(join(tmpdir(), "zemora-brand-"));
const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage();

async function photograph(html, width, height = width) {
  await page.setViewportSize({ width, height });
  await page.setContent(`
    <style>
      ${FONT_FACE}
      body { margin: 0; }
      svg { display: block; width: 100%; }
    </style>${html}`);
  await page.evaluate(() => document.fonts.ready);
  const path = join(scratch, `${width}.png`);
  await page.screenshot({ path, omitBackground: true });
  return path;
}

async function draw(name, ...picture) {
  const path = await photograph(...picture);
  execFileSync("convert", [path, "+dither", "-colors", "64", "-strip", `PNG8:${folder}/${name}`]);
}

mkdirSync(join(folder, "apps"), { recursive: true });
for (const size of [192, 512]) {
  await draw(`icon-${size}.png`, mark, size);
  // Phones cut these to a shape of their own, but keep the middle.
  await draw(`icon-maskable-${size}.png`, tile({}), size);
}
await draw("apple-touch-icon.png", tile({ zoom: 1.2 }), 180);
for (const [app, look] of Object.entries(APPS)) {
  await draw(`apps/${app}-180.png`, tile({ ...look, zoom: 1.2 }), 180);
  await draw(`apps/${app}-192.png`, tile({ ...look, zoom: 1.2, corner: "22%" }), 192);
  await draw(`apps/${app}-512.png`, tile(look), 512);
}
mkdirSync(join(folder, "brand"), { recursive: true });
await draw("brand/email-logo.png", letterLogo, 420, 120);
await draw("og-zemora.png", sharingPicture, 1200, 630);

writeFileSync(join(folder, "icon.svg"), `${tabIcon}\n`);
const tabIcons = [];
for (const size of [16, 32]) tabIcons.push(await photograph(tabIcon, size));
execFileSync("convert", [...tabIcons, join(folder, "favicon.ico")]);

await browser.close();
rmSync(scratch, { recursive: true });
