// Makes the pictures of goods and stores and the marks of marketplaces and payments: node tools/pictures.mjs
// Needs Blender and potrace (apt-get install blender potrace) and takes about an hour; with names after
// it, such as "shop-01" or "products/teapot", it photographs only those.
import { execFileSync } from "node:child_process";
import { mkdirSync, mkdtempSync, readdirSync, rmSync, statSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { dirname, join } from "node:path";
import { chromium } from "playwright-core";
import { findChromium } from "./chromium.mjs";
import { FONT_FACE } from "./font-face.mjs";
import { STORE_LOGOS } from "./pictures/store-logos.mjs";
import { root } from "./prepare.mjs";

/**
 * Without names, all goods are photographed and the marks and logos are drawn too.
 */
const wanted = process.argv.slice(2);
/**
 * Holds Blender's photographs first, then the steps between a name and its mark.
 */
const scratch = mkdtempSync(join(tmpdir(), "zemora-pictures-"));

/**
 * Creates the folder as well, because neither `convert` nor `writeFileSync` does.
 */
function publicFile(path) {
  const file = join(root, "public/images", path);
  mkdirSync(dirname(file), { recursive: true });
  return file;
}

// --- Goods

/** Pictures that have a second name. */
const ALSO = {
  "shop-01": "shop/dhc-cleansing-oil",
  "shop-02": "shop/anello-backpack",
  "shop-03": "shop/rohto-melano-cc",
  "shop-04": "shop/pilot-custom-74",
  "shop-05": "shop/zojirushi-vacuum-mug",
  "shop-06": "shop/sony-wh1000xm5",
  "shop-07": "shop/tiger-rice-cooker",
  "shop-09": "shop/bandai-tamagotchi",
  "shop-10": "shop/kinto-cast-amber",
  "proxy-01": "proxy/onitsuka-mexico-66",
  "proxy-02": "proxy/porter-tanker-2way",
  "proxy-03": "proxy/seiko-skx007",
  "proxy-04": "proxy/pentax-k1000",
  "proxy-05": "proxy/audio-technica-m50x",
  "proxy-06": "proxy/hario-v60-wood",
  "proxy-07": "proxy/pilot-custom-823",
  "proxy-08": "proxy/master-piece-link",
  "proxy-09": "proxy/shiseido-ultimune",
  "proxy-10": "proxy/casio-gshock-gwm5610u",
  "auction-01": "auction/canon-canonet-ql17",
};

/** Phones on slow lines get no picture above this. */
const MOST_BYTES = 30_000;

/**
 * Overwrites the same file at falling quality until it is small enough: with 41,000 bytes at 84
 * and 29,000 at 74, it stops at 74. The attempt at 38 stays whatever its size.
 */
function develop(photo, size, path) {
  const file = publicFile(path);
  for (const quality of ["84", "74", "62", "50", "38"]) {
    execFileSync("convert", [photo, "-resize", size, "-strip", "-quality", quality, file]);
    if (statSync(file).size <= MOST_BYTES) return;
  }
}

function photographGoods() {
  const script = join(root, "tools/pictures/shoot.py");
  // Blender leaves everything after "--" to the script. With `--python-exit-code`, an error in the
  // script makes Blender fail, so `execFileSync` throws instead of going on without pictures.
  execFileSync(
    "blender",
    ["-b", "--python-exit-code", "1", "-P", script, "--", scratch, ...wanted],
    { stdio: "ignore" },
  );
  for (const file of readdirSync(scratch, { recursive: true })) {
    if (!file.endsWith(".png")) continue;
    const photo = join(scratch, file);
    const name = file.slice(0, -".png".length);
    // A photograph in a subfolder keeps its path and size: "products/teapot.png" becomes
    // "products/teapot.webp". Of those at the top, only heroes keep their size; the others become
    // 600 pixels wide.
    if (dirname(file) !== ".") develop(photo, "100%", `${name}.webp`);
    else if (name.startsWith("hero")) develop(photo, "100%", `zemora-v4/home/${name}.webp`);
    else develop(photo, "600x", `zemora-v4/products/${name}.webp`);
    if (ALSO[name]) develop(photo, "600x", `zemora-v4/${ALSO[name]}.jpg`);
  }
}

// --- Marks

/** The names in our own type, nobody's logo: colour, weight, space between letters, size. */
const STORES = {
  "amazon-jp.svg": ["Amazon Japan", "#232F3E", 700],
  "rakuten.svg": ["Rakuten Ichiba", "#A8121B", 700],
  "mercari.svg": ["Mercari", "#D9372E", 800],
  "yahuoku.svg": ["Yahoo! Auctions", "#B5172A", 700],
  "yahoo-jp.svg": ["Yahoo! Shopping", "#B5172A", 700],
  "zozo.svg": ["ZOZOTOWN", "#1C1C1C", 500, 0.12],
  "uniqlo.svg": ["UNIQLO", "#C4161C", 800, 0.04],
  "muji.svg": ["MUJI", "#7A1420", 600, 0.16],
  "biccamera.svg": ["Bic Camera", "#1B4F9C", 800],
  "yodobashi.svg": ["Yodobashi", "#B3202A", 700],
  "donki.svg": ["Don Quijote", "#1D2B6B", 800],
  "qoo10.svg": ["Qoo10 Japan", "#C22F4A", 700],
  "surugaya.svg": ["Suruga-ya", "#15559A", 700],
  "mandarake.webp": ["Mandarake", "#B4551D", 700],
  "bookoff.svg": ["BOOKOFF", "#14509B", 800, 0.02],
  "2ndstreet.svg": ["2nd STREET", "#22252A", 800],
};

/**
 * Built like `STORES`, with an optional fifth value: the letter size, which replaces the one given
 * to `drawMarks`.
 */
const PAYMENTS = {
  "bkash.webp": ["bKash", "#C2185B", 800],
  "nagad.webp": ["Nagad", "#D4541A", 800],
  "visa.svg": ["VISA", "#1A2F7A", 800, 0.02, 24],
  "mastercard.svg": ["Mastercard", "#2B2B2B", 700],
  "jcb.svg": ["JCB", "#0F4C8A", 800, 0.04],
  "amex.svg": ["American Express", "#1D66A8", 700],
};

/** Their height on the photograph, in its pixels. */
const LETTERS = 600;

/** The name in large black letters, cut to its width. */
async function setInType(page, [name, , weight, spacing = -0.02]) {
  // Letter spacing also adds a gap after the last letter, so the same padding on the left keeps a
  // widely spaced name centred. The font size is a third of `LETTERS` because the page is
  // photographed at three pixels to one.
  await page.setContent(`
    <style>
      ${FONT_FACE}
      body { margin: 0; }
      span { display: inline-block; white-space: nowrap; background: #FFFFFF; padding: 0 4px 0 ${Math.max(0, spacing)}em;
        font: ${weight} ${LETTERS / 3}px/1.2 "Plus Jakarta Sans"; letter-spacing: ${spacing}em; }
    </style><span>${name}</span>`);
  // A screenshot before the font is ready could show the name in another typeface.
  await page.evaluate(() => document.fonts.ready);
  const path = join(scratch, "name.png");
  await page.locator("span").screenshot({ path });
  return path;
}

/** Letters as outlines, since a picture can't load a font. `width` 0 fits the picture to the name. */
function outlined(letters, color, { width, height, size }) {
  const bitmap = join(scratch, "name.pbm");
  // Makes each pixel black or white, since potrace traces only such bitmaps.
  execFileSync("convert", [letters, "-threshold", "50%", bitmap]);
  const traced = execFileSync("potrace", ["--svg", "--flat", "-o", "-", bitmap], {
    encoding: "utf8",
  });
  const [, long, high] = traced.match(/viewBox="0 0 ([\d.]+) ([\d.]+)"/).map(Number);
  const path = traced.match(/<path d="([^"]+)"/)[1].replaceAll("\n", " ");
  // The wanted size, unless the name would fill more than 86% of a fixed width. At size 27 the
  // zoom is 27 / 600 = 0.045, so a name 4,000 pixels long would take 180 of 200; it gets 172 /
  // 4,000 = 0.043 instead.
  const zoom = Math.min(size / LETTERS, width ? (width * 0.86) / long : 1);
  const frame = width || Math.ceil(long * zoom);
  const x = (frame - long * zoom) / 2;
  // Potrace measures upwards from the lower edge, so this is where the bottom of the name goes.
  // With a height of 64, a zoom of 0.045 and a name 720 high, that is (64 + 32.4) / 2 = 48.2.
  const y = (height + high * zoom) / 2;
  // Potrace's path counts in tenths of a pixel, hence the division by 10. The negative scale turns
  // the letters upright.
  const place = `translate(${x.toFixed(2)} ${y.toFixed(2)}) scale(${(zoom / 10).toFixed(5)} ${(-zoom / 10).toFixed(5)})`;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${frame}" height="${height}" viewBox="0 0 ${frame} ${height}"><path fill="${color}" transform="${place}" d="${path}"/></svg>\n`;
}

async function drawMarks(page, marks, frame) {
  for (const [file, mark] of Object.entries(marks)) {
    const drawing = outlined(await setInType(page, mark), mark[1], {
      ...frame,
      size: mark[4] ?? frame.size,
    });
    // The extension in the table chooses the format: an SVG is written as drawn, and any other
    // name is photographed for `convert` to encode.
    if (file.endsWith(".svg")) {
      writeFileSync(publicFile(`brands/${file}`), drawing);
      continue;
    }
    await photographDrawing(page, drawing, `brands/${file}`);
  }
}

async function photographDrawing(page, drawing, file) {
  // As a block, the drawing has no gap for a line of text below it.
  await page.setContent(`<style>body { margin: 0 } svg { display: block }</style>${drawing}`);
  const path = join(scratch, "drawing.png");
  await page.locator("svg").screenshot({ path });
  execFileSync("convert", [path, "-strip", "-quality", "90", publicFile(file)]);
}

async function drawStoreLogos(page) {
  for (const [store, [ground, drawing]] of Object.entries(STORE_LOGOS)) {
    // 80 wide at three pixels to one gives 240 pixels, as many as the view box has units.
    const logo = `<svg width="80" viewBox="0 0 240 240" style="background: ${ground}">${drawing}</svg>`;
    await photographDrawing(page, logo, `stores/${store}-logo.webp`);
  }
}

// Has to come before the marks: it takes every PNG in the scratch folder, and theirs would be
// published as goods.
photographGoods();
if (wanted.length === 0) {
  const browser = await chromium.launch({ executablePath: findChromium() });
  // `setInType` and the logos count on this factor for their sizes.
  const page = await browser.newPage({ deviceScaleFactor: 3 });
  await drawMarks(page, STORES, { width: 200, height: 64, size: 27 });
  await drawMarks(page, PAYMENTS, { width: 0, height: 24, size: 16 });
  await drawStoreLogos(page);
  await browser.close();
}
rmSync(scratch, { recursive: true });
