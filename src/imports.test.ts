import { readdirSync, readFileSync } from "node:fs";
import { join, normalize } from "node:path";
import { expect, it } from "vitest";

/** A folder may use those before it, so that no two use each other. */
const FOLDERS = [
  "lib",
  "platform",
  "base",
  "push-worker",
  "widgets",
  "banners",
  "pricing",
  "documents",
  "order",
  "account",
  "staff",
  "affiliate",
  "picks",
  "shop",
  "auction",
  "chat",
  "proxy",
  "japan-bids",
  "quotation",
  "seller",
  "frame",
  "site",
  "older",
  "console",
  "app",
];

const AREAS = FOLDERS.slice(FOLDERS.indexOf("banners"), FOLDERS.indexOf("frame"));

/** Only these may use what is older, so that it can go one day with all that hangs on it. */
const OLDER_PAGES = /^(older|console\/older|app\/routes)\//;

const root = import.meta.dirname;

const files = readdirSync(root, { recursive: true, encoding: "utf8" })
  .map((file) => file.replaceAll("\\", "/"))
  .filter((file) => /\/.*\.tsx?$/.test(file) && !file.includes(".test."));

const importsOf = (file: string) =>
  Array.from(
    readFileSync(join(root, file), "utf8").matchAll(/\b(?:from|import)[\s(]*"(\.[^"]+)"/g),
    ([, address]) => normalize(join(file, "..", address ?? "")).replaceAll("\\", "/"),
  );

const folderOf = (file: string) => file.split("/")[0] ?? "";

/** Rules and records lie directly in an area; below them are pages and their parts. */
const isRule = (file: string) => AREAS.includes(folderOf(file)) && /^[^/]+\/[^/]+\.ts$/.test(file);

/** What the route table loads. */
const pages = new Set(files.filter((file) => file.startsWith("app/routes/")).flatMap(importsOf));
const isPage = (file: string) => pages.has(file.replace(/\.tsx?$/, ""));

function mayImport(file: string, imported: string): boolean {
  const [from, to] = [folderOf(file), folderOf(imported)];
  // The names and types of all operations, which each area adds to.
  if (from === to || to === "operations") return true;
  if (to === "older") return OLDER_PAGES.test(file);
  if (to === "widgets" && isRule(file)) return false;
  // A page stands in the site's frame, whatever area it belongs to.
  if (to === "frame" && isPage(file)) return true;
  return FOLDERS.includes(to) && FOLDERS.indexOf(to) < FOLDERS.indexOf(from);
}

it("lets imports run one way", () => {
  const wrong = files.flatMap((file) =>
    importsOf(file)
      .filter((imported) => !mayImport(file, imported))
      .map((imported) => `${file} → ${imported}`),
  );
  expect(wrong).toEqual([]);
});
