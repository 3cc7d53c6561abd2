// Photographs the sample goods, each on a soft ground: node tools/product-pictures.mjs
import { existsSync, mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { chromium } from "playwright-core";
import { findChromium } from "./chromium.mjs";
import { root } from "./prepare.mjs";

/**
 * Filters work from left to right: the hue turns first, then the colour gets weaker and darker.
 * The red backpack uses the same model without the turn.
 */
const NAVY = "hue-rotate(245deg) saturate(.6) brightness(.8)";

/** File name: [code of the 3-D model, ground, colour filter, "flat" for things that lie]. */
const PICTURES = {
  "film-camera": ["1f4f7", "stone", "saturate(.3)"],
  "headphones-silver": ["1f3a7", "mist"],
  "headphones-graphite": ["1f3a7", "stone", "brightness(.42) contrast(1.1)"],
  "game-controller": ["1f3ae", "sage", "saturate(.75)"],
  "watch-blue": ["231a", "stone", "saturate(.6) brightness(.95)", "flat"],
  "watch-olive": ["231a", "sand", "hue-rotate(210deg) saturate(.35) brightness(.9)", "flat"],
  keyboard: ["2328", "mist", "saturate(.6)", "flat"],
  mouse: ["1f5b1", "stone", "saturate(.5)", "flat"],
  microphone: ["1f399", "sage", "saturate(.5)"],
  telescope: ["1f52d", "sand", "saturate(.7)"],
  "body-lotion": ["1f9f4", "blush", "saturate(.7)"],
  "lipstick-rose": ["1f484", "blush", "saturate(.75)"],
  "lipstick-plum": ["1f484", "stone", "hue-rotate(-35deg) saturate(.5) brightness(.75)"],
  "yuzu-soap": ["1f9fc", "sage", "hue-rotate(115deg) saturate(.55) brightness(1.1)", "flat"],
  handbag: ["1f45c", "sage", "saturate(.85)"],
  "backpack-navy": ["1f392", "sand", NAVY],
  "backpack-red": ["1f392", "stone", "saturate(.75) brightness(.92)"],
  "sneakers-grey": ["1f45f", "sage", "saturate(.35)"],
  "sneakers-lilac": ["1f45f", "stone", "saturate(.8)"],
  "t-shirt-mint": ["1f455", "stone", "saturate(.5) brightness(1.05)", "flat"],
  "t-shirt-sky": ["1f455", "mist", "hue-rotate(80deg) saturate(.5)", "flat"],
  scarf: ["1f9e3", "sand", "saturate(.65) brightness(.9)", "flat"],
  teapot: ["1fad6", "stone", "saturate(.15) brightness(.55)"],
  "kitchen-knife": ["1f52a", "sand", "saturate(.5)", "flat"],
  "bento-box": ["1f371", "sage", "saturate(.85)"],
  "fountain-pen": ["1f58b", "mist", "saturate(.75) brightness(.9)", "flat"],
  notebook: ["1f4d3", "blush", "saturate(.6)", "flat"],
  "teddy-bear": ["1f9f8", "blush", "saturate(.85)"],
  "green-tea": ["1f375", "sage", "saturate(.8)"],
  toolbox: ["1f9f0", "mist", "saturate(.75) brightness(.95)"],
};

/** Wall and floor. */
const GROUNDS = {
  stone: ["#f1f0ee", "#dfdcd7"],
  sand: ["#f5efe6", "#e6dccd"],
  sage: ["#edf1ec", "#d9e1d7"],
  mist: ["#edf1f5", "#d8e0e8"],
  blush: ["#f6efed", "#e9dcd8"],
};

/** Runs in the browser; answers the picture as a data address. */
async function photograph({ model, ground: [wall, floor], filter, isFlat }) {
  // Playwright sends the source of this function to the page, so it can use only its argument and
  // what the browser offers, not the constants or imports of this script.
  const size = 600;
  const object = new Image();
  object.src = model;
  await object.decode();

  // The first drawing only serves to find where the object is within its transparent margins.
  const sketch = new OffscreenCanvas(object.width, object.height).getContext("2d");
  sketch.drawImage(object, 0, 0);
  const { data } = sketch.getImageData(0, 0, object.width, object.height);
  // The sides start the wrong way round, so the first visible pixel sets all four. Right and
  // bottom lie one past the last pixel, which makes right - left the exact width.
  let [left, top, right, bottom] = [object.width, object.height, 0, 0];
  // Each pixel has four bytes, the last of which is its opacity. Pixels less than about half
  // opaque are passed over, so a faint edge doesn't enlarge the box. In an image 100 wide, pixel
  // 250 is at x 50, y 2.
  for (let at = 0; at < data.length / 4; at++) {
    if (data[at * 4 + 3] < 128) continue;
    const [x, y] = [at % object.width, Math.floor(at / object.width)];
    [left, right] = [Math.min(left, x), Math.max(right, x + 1)];
    [top, bottom] = [Math.min(top, y), Math.max(bottom, y + 1)];
  }

  // The longer side of the visible box becomes 372 of the 600 pixels. A box of 200 by 100 gets a
  // zoom of 1.86 and is drawn at 372 by 186.
  const zoom = (size * 0.62) / Math.max(right - left, bottom - top);
  const [width, height] = [(right - left) * zoom, (bottom - top) * zoom];
  const x = (size - width) / 2;
  // Things that lie are centred; the others stand with their foot at 474, whatever their height.
  // For a height of 186, y is 207 or 288.
  const y = isFlat ? (size - height) / 2 : size * 0.79 - height;

  const canvas = document.createElement("canvas");
  canvas.width = canvas.height = size;
  const photo = canvas.getContext("2d");
  photo.imageSmoothingQuality = "high";

  // Flat things are seen from above, on a ground that is lightest at the upper left. Behind
  // standing things, the wall reaches down to 330 and blends into the floor by 450, above the foot
  // of the object.
  const light = isFlat
    ? photo.createRadialGradient(size * 0.3, size * 0.2, 0, size * 0.3, size * 0.2, size)
    : photo.createLinearGradient(0, 0, 0, size);
  light.addColorStop(isFlat ? 0 : 0.55, wall);
  light.addColorStop(isFlat ? 1 : 0.75, floor);
  photo.fillStyle = light;
  photo.fillRect(0, 0, size, size);

  if (isFlat) {
    // Set only after the ground is filled, so that just the object casts this shadow, in its own
    // outline.
    photo.shadowColor = "rgb(60 50 40 / 0.3)";
    [photo.shadowOffsetX, photo.shadowOffsetY, photo.shadowBlur] = [12, 20, 30];
  } else {
    photo.fillStyle = "rgb(60 50 40 / 0.4)";
    // Two ellipses make the shadow on the floor: a wide, soft one and a narrower, sharper one.
    // They are painted before the object, which then covers their upper part. The end angle of 7
    // is more than a full turn of about 6.28, so the ellipse is closed.
    for (const [spread, blur] of [
      [0.56, 18],
      [0.46, 6],
    ]) {
      photo.filter = `blur(${blur}px)`;
      photo.beginPath();
      photo.ellipse(size / 2, y + height - 4, width * spread, blur, 0, 0, 7);
      photo.fill();
    }
  }
  // A breath of blur hides that the model is a small picture.
  photo.filter = `${filter} blur(0.7px)`;
  // The whole image is drawn, margins included, and moved so that the corner of the visible box
  // lands on x, y. With a left margin of 10 and a zoom of 1.86, it begins 18.6 pixels further
  // left.
  photo.drawImage(
    object,
    x - left * zoom,
    y - top * zoom,
    object.width * zoom,
    object.height * zoom,
  );
  return canvas.toDataURL("image/webp", 0.9);
}

const models = join(root, "node_modules/@lobehub/fluent-emoji-3d/assets");
const folder = join(root, "public/images/products");
mkdirSync(folder, { recursive: true });

const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage();
for (const [name, [code, ground, filter = "", pose]] of Object.entries(PICTURES)) {
  // Some models have "-fe0f" at the end of their file name, so the plain name is tried first and
  // then the longer one.
  const file = [`${code}.webp`, `${code}-fe0f.webp`]
    .map((name) => join(models, name))
    .find(existsSync);
  // The model travels as a data address, so the empty page needs no server and may read the pixels
  // of its canvas.
  const picture = await page.evaluate(photograph, {
    model: `data:image/webp;base64,${readFileSync(file, "base64")}`,
    ground: GROUNDS[ground],
    filter,
    isFlat: pose === "flat",
  });
  // Only the part after the comma is the picture in base64; before it is the head of the data
  // address.
  writeFileSync(join(folder, `${name}.webp`), picture.split(",")[1], "base64");
}
await browser.close();
