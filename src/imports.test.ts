import { readdirSync, readFileSync } from "node:fs";
import { join, normalize } from "node:path";
import { expect, it } from "vitest";

/** Each room may use what stands before it. */
const GROUND = ["lib", "platform", "base"];
const AREAS = [
  "banners",
  "pricing",
  "documents",
  "order",
  "account",
  "picks",
  "shop",
  "auction",
  "japan-bids",
  "chat",
  "proxy",
  "quotation",
  "japan",
  "seller",
  "affiliate",
  "settings",
  "staff",
];

/** They may use what is older; nobody else may, so that it can go one day with all that hangs on it. */
const OLDER_PAGES = /^(older|console\/older|app\/routes)\//;

const root = import.meta.dirname;

const files = readdirSync(root, { recursive: true, encoding: "utf8" })
  .map((file) => file.replaceAll("\\", "/"))
  .filter((file) => /\.tsx?$/.test(file) && !file.includes(".test."));

const importsOf = (file: string) =>
  Array.from(
    readFileSync(join(root, file), "utf8").matchAll(/\b(?:from|import)[\s(]*"(\.[^"]+)"/g),
    ([, address]) => normalize(join(file, "..", address ?? "")).replaceAll("\\", "/"),
  );

const roomOf = (file: string) => file.split("/")[0] ?? "";

/** Rules and records lie directly in an area; below them are pages and their parts. */
const isRule = (file: string) =>
  AREAS.includes(roomOf(file)) &&
  /^[^/]+\/[^/]+\.ts$/.test(file) &&
  !file.endsWith("/operations.ts");

function mayImport(file: string, imported: string): boolean {
  const [from, to] = [roomOf(file), roomOf(imported)];
  // The names and types of all operations, which each area adds to.
  if (from === to || to === "operations") return true;
  if (to === "older") return OLDER_PAGES.test(file);
  if (GROUND.includes(from))
    return GROUND.indexOf(to) >= 0 && GROUND.indexOf(to) < GROUND.indexOf(from);
  if (from === "widgets") return GROUND.includes(to);
  if (!isRule(file) || GROUND.includes(to)) return true;
  return AREAS.includes(to) && AREAS.indexOf(to) < AREAS.indexOf(from);
}

it("lets imports run one way", () => {
  const wrong = files.flatMap((file) =>
    importsOf(file)
      .filter((imported) => !mayImport(file, imported))
      .map((imported) => `${file} → ${imported}`),
  );
  expect(wrong).toEqual([]);
});
