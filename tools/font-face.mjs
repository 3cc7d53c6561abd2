import { readFileSync } from "node:fs";
import { join } from "node:path";
import { root } from "./prepare.mjs";

const FILE =
  "node_modules/@fontsource-variable/plus-jakarta-sans/files/plus-jakarta-sans-latin-wght-normal.woff2";

/** Brings the site's typeface into a page that is made for a picture. */
export const FONT_FACE = `@font-face { font-family: "Plus Jakarta Sans"; font-weight: 200 800;
  src: url(data:font/woff2;base64,${readFileSync(join(root, FILE), "base64")}); }`;
