import { expect, test } from "vitest";
import { PEOPLE, PEOPLE_RECORDS, peopleWho } from "../testing/access";
import { FILE_RULES, fileAccess } from "./files";

const { mayRead, mayWrite } = fileAccess((path) => PEOPLE_RECORDS[path] ?? null);
const EVERYBODY = peopleWho(() => true);
const jpeg = { size: 1_000, contentType: "image/jpeg", replaces: false };

/**
 * Who may open a photo, add one, and replace or delete one: nobody where others rely on what it
 * shows. Every folder needs its line.
 */
const FOLDERS: [folder: string, readers: string, writers: string, changers: string][] = [
  ["public/", EVERYBODY, "", ""],
  ["v4-listings/mina/", "self", "self", ""],
  ["v4-review-photos/mina/", "self", "self", ""],
  ["reviews/", EVERYBODY, EVERYBODY, ""],
  ["dailyItems/", EVERYBODY, "manager owner", "manager owner"],
];

test.each([...FOLDERS, ["elsewhere/", "", "", ""]])("%s", (folder, readers, writers, changers) => {
  const path = `${folder}1.jpg`;
  expect(peopleWho((caller) => mayRead(caller, path))).toBe(readers);
  expect(peopleWho((caller) => mayWrite(caller, path, jpeg))).toBe(writers);
  const replacement = { ...jpeg, replaces: true };
  expect(peopleWho((caller) => mayWrite(caller, path, replacement))).toBe(changers);
  expect(peopleWho((caller) => mayWrite(caller, path, null))).toBe(changers);
});

test("every folder has its line", () => {
  const folders = FILE_RULES.map(({ under }) => under.replace("{uid}", "mina"));
  expect(folders).toEqual(FOLDERS.map(([folder]) => folder));
});

test.each([
  ["v4-review-photos/mina/1.jpg", { contentType: "image/webp" }, false],
  ["v4-review-photos/mina/1.jpg", { size: 3_000_000 }, false],
  ["reviews/cup/1.webp", { contentType: "image/webp", size: 3_000_000 }, true],
  // Drawings may hold scripts.
  ["reviews/cup/1.svg", { contentType: "image/svg+xml" }, false],
  ["reviews/cup/1.svg", { contentType: "image/SVG+xml" }, false],
  ["reviews/cup/1.html", { contentType: "text/html" }, false],
])("%s with %o: %s", (path, file, allowed) => {
  expect(mayWrite(PEOPLE.self ?? null, path, { ...jpeg, ...file })).toBe(allowed);
});
