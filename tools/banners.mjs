// Makes the pictures and films of the sample banners from the goods' photos: node tools/banners.mjs
// Needs ImageMagick and FFmpeg (apt-get install imagemagick ffmpeg); with names after it, such as
// "from-japan", it makes only those.
import { execFileSync } from "node:child_process";
import { mkdirSync, mkdtempSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { chromium } from "playwright-core";
import { findChromium } from "./chromium.mjs";
import { FONT_FACE } from "./font-face.mjs";
import { root } from "./prepare.mjs";

const wanted = process.argv.slice(2);
const photos = join(root, "public/images/zemora-v4/products");
const folder = join(root, "backend/sample/banners");
/**
 * Holds the PNG screenshots until ImageMagick has converted them; the last line removes it.
 */
const scratch = mkdtempSync(join(tmpdir(), "zemora-banners-"));

/**
 * As a data URL the photo counts as the page's own, so `arrange` may read its pixels back from the
 * canvas.
 */
const inline = (photo) => `data:image/webp;base64,${readFileSync(photo, "base64")}`;

/** The grounds on which the photos were taken, by the beginning of their names. */
const GROUNDS = {
  shop: ["#DDD2BE", "#EBE2D2", "#F1EADC"],
  proxy: ["#C9D0DA", "#D8DEE6", "#E3E7EB"],
  auction: ["#D3CDC8", "#E0DCD8", "#E9E6E2"],
};

/** Each of the goods is a photo, its middle and its size, in hundredths of the picture. */
const PICTURES = {
  "from-japan": [
    1920,
    810,
    ["proxy-04", 61, 52, 76],
    ["proxy-03", 79, 47, 66],
    ["proxy-01", 92, 66, 60],
  ],
  "from-japan-phone": [1080, 1220, ["proxy-04", 33, 24, 46], ["proxy-03", 76, 23, 38]],
  // Flat and without words, so that the goods below them are on the first screen.
  "in-dhaka": [
    1920,
    384,
    ["shop-06", 8, 50, 86],
    ["shop-10", 25, 50, 86],
    ["shop-01", 42, 50, 86],
    ["shop-05", 58, 50, 86],
    ["shop-09", 75, 50, 86],
    ["shop-02", 92, 50, 86],
  ],
  "in-dhaka-phone": [
    1080,
    270,
    ["shop-06", 12, 50, 80],
    ["shop-10", 38, 50, 80],
    ["shop-01", 62, 50, 80],
    ["shop-05", 88, 50, 80],
  ],
  bags: [1920, 384, ["proxy-02", 17, 50, 86], ["proxy-08", 50, 50, 86], ["shop-02", 83, 50, 86]],
  "bags-phone": [
    1080,
    270,
    ["proxy-02", 17, 50, 80],
    ["proxy-08", 50, 50, 80],
    ["shop-02", 83, 50, 80],
  ],
  "send-a-link": [
    1920,
    384,
    ["proxy-05", 8, 50, 86],
    ["proxy-06", 25, 50, 86],
    ["proxy-10", 42, 50, 86],
    ["proxy-03", 58, 50, 86],
    ["proxy-04", 75, 50, 86],
    ["proxy-01", 92, 50, 86],
  ],
  "send-a-link-phone": [
    1080,
    270,
    ["proxy-05", 12, 50, 80],
    ["proxy-06", 38, 50, 80],
    ["proxy-10", 62, 50, 80],
    ["proxy-03", 88, 50, 80],
  ],
  "film-cameras": [
    1920,
    384,
    ["auction-01", 17, 50, 86],
    ["proxy-04", 50, 50, 86],
    ["auction-05", 83, 50, 86],
  ],
  "film-cameras-phone": [
    1080,
    270,
    ["auction-01", 17, 50, 80],
    ["proxy-04", 50, 50, 80],
    ["auction-05", 83, 50, 80],
  ],
};

/** Pictures that bring their own words. */
const POSTERS = {
  "live-lots": [
    "Rare finds. You name the price.",
    [1920, 384, ["auction-08", 66, 52, 86], ["auction-04", 86, 50, 84]],
  ],
  "live-lots-phone": [
    "Rare finds. You name the price.",
    [1080, 270, ["auction-08", 66, 52, 76], ["auction-04", 88, 50, 80]],
  ],
};

/** They come round to where they began, without a sound. */
const LOOPS = {
  "new-today": [
    1280,
    540,
    ["shop-09", 55, 50, 74],
    ["shop-02", 71, 50, 78],
    ["shop-06", 88, 50, 74],
  ],
  "new-today-phone": [540, 610, ["shop-09", 26, 24, 40], ["shop-02", 72, 25, 46]],
};
/**
 * The drawing function of the loops repeats this 4 as a plain number, because it runs in the page
 * and can't see this constant. Change both together, or the loop won't end where it began.
 */
const LOOP_SECONDS = 4;

/** With a sound at the beginning of each part. */
const STORY = [
  ["Send us any link from Japan", ["proxy-04", 72, 50, 84]],
  ["We buy it and check it there", ["proxy-03", 72, 50, 84]],
  ["It flies to Dhaka", ["shop-02", 72, 50, 84]],
  ["And comes to your door", ["shop-10", 72, 50, 84]],
];
/**
 * The story's drawing function repeats this 2.5 for the same reason.
 */
const PART_SECONDS = 2.5;
/**
 * Frames per second: a loop takes 80 screenshots, the story of four parts 200.
 */
const FRAMES = 20;

/** Runs in the page: puts goods where they belong, without the ground of their photos. */
async function arrange(goods) {
  for (const [source, x, y, size] of goods) {
    const photo = new Image();
    photo.src = source;
    // The size is known only once the photo has loaded. Waiting for one after another also keeps
    // the order of `goods`, so later ones lie on top.
    await photo.decode();
    const { naturalWidth: width, naturalHeight: height } = photo;
    const canvas = Object.assign(document.createElement("canvas"), { width, height });
    const surface = canvas.getContext("2d");
    surface.drawImage(photo, 0, 0);
    const image = surface.getImageData(0, 0, width, height);
    const { data } = image;
    for (let row = 0; row < height; row++) {
      const left = row * width * 4;
      const right = left + (width - 1) * 4;
      for (let column = 0; column < width; column++) {
        const at = left + column * 4;
        // The ground goes evenly from one edge to the other.
        const apart = [0, 1, 2].map((channel) => {
          // Expects a colour between the row's first and last pixel, so both edges must show bare
          // ground. From 200 to 220, the middle column should have 210; a pixel of 240 there is 30
          // apart.
          const [from, to] = [data[left + channel], data[right + channel]];
          return Math.abs(data[at + channel] - from - ((to - from) * column) / width);
        });
        // The channel that differs most decides the opacity: up to 5 apart is transparent, 10
        // gives 110, and from 17 on the pixel is opaque. The steps between keep the edges soft.
        data[at + 3] = Math.min(255, Math.max(0, Math.max(...apart) - 5) * 22);
      }
    }
    surface.putImageData(image, 0, 0);
    // The position is that of the middle, since the style sheet in `begin` shifts each canvas back
    // by half its size. The width follows from the height.
    canvas.style.cssText = `left: ${x}vw; top: ${y}vh; height: ${size}vh`;
    document.body.append(canvas);
  }
}

const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage();
mkdirSync(folder, { recursive: true });

/**
 * Takes an entry of the tables, so that it can serve as their filter; without names on the command
 * line everything is made.
 */
const isNamed = ([name]) => wanted.length === 0 || wanted.includes(name);

/**
 * Replaces the whole page, so nothing of the previous banner remains. The colours of `ground` are
 * joined by commas in the template and become the stops of the gradient.
 */
async function begin(width, height, ground) {
  await page.setViewportSize({ width, height });
  await page.setContent(`
    <style>
      ${FONT_FACE}
      body { margin: 0; height: 100vh; overflow: hidden; background: linear-gradient(${ground}); }
      canvas { position: absolute; transform: translate(-50%, -50%); }
      section { position: absolute; inset: 0; }
      h1 { position: absolute; left: 8vw; top: 50vh; width: 42vw; margin: 0; transform: translateY(-50%);
        font: 800 4.7vw/1.15 "Plus Jakarta Sans"; letter-spacing: -0.02em; color: #191919; }
      @media (min-aspect-ratio: 4) { h1 { left: 6vw; width: 48vw; font-size: 4vw; text-wrap: balance; } }
    </style>`);
}

/**
 * `arrange` is sent to the page as source text, so it can use only its argument and what the
 * browser offers.
 */
const put = (goods) =>
  page.evaluate(
    arrange,
    goods.map(([name, ...place]) => [inline(join(photos, `${name}.webp`)), ...place]),
  );

const write = (words) =>
  page.evaluate((text) => {
    const title = document.createElement("h1");
    title.textContent = text;
    document.body.append(title);
    // The returned promise makes `evaluate` wait for the font; otherwise a screenshot could show
    // the words in a fallback.
    return document.fonts.load("800 60px 'Plus Jakarta Sans'");
  }, words);

/**
 * The part before the hyphen picks the ground: "proxy-04" stands on `proxy`. A photo with another
 * beginning needs its own entry in `GROUNDS`.
 */
const groundOf = ([name]) => GROUNDS[name.split("-")[0]];

async function picture(name) {
  const path = join(scratch, `${name}.png`);
  await page.screenshot({ path });
  execFileSync("convert", [path, "-quality", "84", join(folder, `${name}.webp`)]);
}

/** Photographs the page again and again; `draw` gets the seconds that have gone by. */
async function film(name, seconds, draw, sound = []) {
  const frames = [];
  // Time comes from the frame's number, not from a clock, so slow screenshots don't change the
  // speed. A loop's last frame is at 3.95 seconds, which avoids showing the first one twice.
  for (let at = 0; at < seconds * FRAMES; at++) {
    await page.evaluate(draw, at / FRAMES);
    frames.push(await page.screenshot({ type: "jpeg", quality: 95 }));
  }
  const input = ["-f", "image2pipe", "-framerate", `${FRAMES}`, "-i", "-", ...sound];
  const codec = ["-c:v", "libx264", "-preset", "slow", "-crf", "27", "-pix_fmt", "yuv420p"];
  // `-t` also cuts the sound, which has no end of its own. `+faststart` puts the index first, so
  // playing can begin before the whole file is there.
  const output = ["-movflags", "+faststart", "-t", `${seconds}`, join(folder, `${name}.mp4`)];
  execFileSync("ffmpeg", ["-y", "-v", "error", ...input, ...codec, ...output], {
    input: Buffer.concat(frames),
  });
}

for (const [name, [width, height, ...goods]] of Object.entries(PICTURES).filter(isNamed)) {
  await begin(width, height, groundOf(goods[0]));
  await put(goods);
  await picture(name);
}

for (const [name, [words, [width, height, ...goods]]] of Object.entries(POSTERS).filter(isNamed)) {
  await begin(width, height, groundOf(goods[0]));
  await put(goods);
  await write(words);
  // As staff once uploaded them, and can make lighter.
  const path = join(scratch, `${name}.png`);
  await page.screenshot({ path });
  execFileSync("convert", [path, "+dither", "-colors", "128", `PNG8:${join(folder, name)}.png`]);
}

for (const [name, [width, height, ...goods]] of Object.entries(LOOPS).filter(isNamed)) {
  await begin(width, height, groundOf(goods[0]));
  await put(goods);
  // Comes before the film, while the goods still stand exactly where the table puts them.
  await picture(name);
  await film(name, LOOP_SECONDS, (seconds) => {
    for (const [at, good] of document.querySelectorAll("canvas").entries()) {
      // One full turn in 4 seconds; `at * 2` shifts each of the goods, so that they don't rise and
      // sink together.
      const turn = Math.sin((seconds / 4) * 2 * Math.PI + at * 2);
      // `translate` adds to the `transform` that centres the canvas; setting `transform` here
      // would undo the centring.
      good.style.translate = `0 ${turn * 1.6}vh`;
    }
  });
}

if (isNamed(["the-way-here"])) {
  await begin(1280, 720, GROUNDS.shop);
  for (const [words, good] of STORY) {
    await put([good]);
    await write(words);
    await page.evaluate((ground) => {
      const part = document.createElement("section");
      part.style.background = `linear-gradient(${ground})`;
      // Takes just the direct children of the body: those of earlier parts already lie in their
      // own sections.
      part.append(...document.querySelectorAll("body > canvas, body > h1"));
      document.body.append(part);
    }, groundOf(good));
  }
  // Each note is silent until its part begins, then fades to about 8% within a second. At 0.2
  // each, all four together stay below full volume.
  const notes = [392, 440, 523, 659].map((pitch, at) => {
    const since = `(t-${at * PART_SECONDS})`;
    return `gte(t,${at * PART_SECONDS})*0.2*sin(2*PI*${pitch}*${since})*exp(-2.5*${since})`;
  });
  await film(
    "the-way-here",
    STORY.length * PART_SECONDS,
    (seconds) => {
      for (const [at, part] of document.querySelectorAll("section").entries()) {
        // Each part appears within 0.4 seconds: the second begins at 2.5, and at 2.7 it is half
        // opaque with its photo 3vw to the right.
        const shown = Math.min(1, Math.max(0, (seconds - at * 2.5) / 0.4));
        // The first part is opaque from the start, so the film doesn't open on an empty ground.
        part.style.opacity = at === 0 ? 1 : shown;
        part.querySelector("canvas").style.translate = `${(1 - shown) * 6}vw 0`;
      }
    },
    ["-f", "lavfi", "-i", `aevalsrc='${notes.join("+")}'`, "-c:a", "aac", "-b:a", "64k"],
  );
  // The later parts cover the first one by now. Without them the still shows the first, whose
  // photo has finished sliding in.
  await page.evaluate(() => {
    for (const part of [...document.querySelectorAll("section")].slice(1)) part.remove();
  });
  await picture("the-way-here");
}

await browser.close();
rmSync(scratch, { recursive: true });
