/*
 * Checks `Documents` together with `SqliteTable`: first with a database in a temporary folder,
 * where restarts, damage and lack of room matter, then in memory for the rules of commits,
 * followers and queries. Several tests of the second group share one `documents`, so what one test
 * writes is still there for the next. Tests that limit the growth or compare whole contents create
 * their own.
 */
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import { openDatabase } from "../data-folder";
import type { Change } from "./changes";
import { Documents } from "./documents";

import { type FieldFilter, type Filter, runQuery } from "./query";

import { SqliteTable } from "./sqlite-table";

import { Time } from "./values";

const shopIs = (value: string): FieldFilter => ({ field: "shop", op: "==", value });

describe("with a data folder", () => {
  let folder: string;
  beforeEach(() => {
    folder = mkdtempSync(join(tmpdir(), "zemora-documents-"));
  });
  afterEach(() => rmSync(folder, { recursive: true }));

  test("documents are unchanged after a restart", () => {
    // These values don't survive plain JSON or a `Date`: `JSON.stringify` turns NaN into null and
    // -0 into 0, and a `Date` has no digits beyond milliseconds.
    const values = {
      at: new Time("2027-01-01T04:05:34.123456789Z"),
      odd: [Number.NaN, -0, 2 ** 60, null, "é😀 বাংলা"],
      bytes: new Uint8Array([0, 255]),
    };
    const sql = openDatabase(folder);
    const before = new Documents(new SqliteTable(sql));
    before.setAll([
      ["a/1", values],
      ["a/1/b/2", {}],
      ["a/gone", {}],
    ]);
    // The deleted document must stay away after the restart, too.
    before.commit([{ kind: "delete", path: "a/gone" }]);
    sql.close();

    const after = new Documents(new SqliteTable(openDatabase(folder)));
    expect([...after]).toEqual([...before]);
    expect(after.get("a/1")?.fields).toEqual(values);
  });

  test.each([
    ["no database at all", () => Buffer.from("something else ".repeat(500))],
    ["torn in the middle", (sound: Buffer) => Buffer.from(sound).fill(90, sound.length / 2)],
    [
      "wrong in one byte of a text",
      (sound: Buffer) => {
        // The byte 0xff never occurs in valid UTF-8. Placed inside a run of x, it spoils a stored
        // text while the rest of the file stays as it was.
        const at = sound.lastIndexOf("xxx");
        return Buffer.from(sound).fill(0xff, at, at + 1);
      },
    ],
  ])("a file that is %s is named as damaged and left alone", (_name, damage) => {
    const sql = openDatabase(folder);
    new Documents(new SqliteTable(sql)).setAll(
      Array.from({ length: 500 }, (_, at) => [`a/${at}`, { a: "x".repeat(200) }]),
    );
    // Moves the contents of the write-ahead log into the main file. The test copies only that
    // file, which could otherwise lack the documents.
    sql.exec("PRAGMA wal_checkpoint(TRUNCATE)");
    // The damaged copy gets a folder of its own, because the sound database is still open in the
    // first one.
    const other = join(folder, "other");
    const file = join(other, "zemora.db");
    const damaged = damage(readFileSync(join(folder, "zemora.db")));
    mkdirSync(other);
    writeFileSync(file, damaged);
    expect(() => new Documents(new SqliteTable(openDatabase(other)))).toThrow("may be damaged");
    // Opening must neither repair nor overwrite the file, so its bytes are compared with those
    // written above.
    expect(readFileSync(file)).toEqual(damaged);
  });

  test("on a full disk, commits fail for that reason until there is room", () => {
    const sql = openDatabase(folder);
    const full = new Documents(new SqliteTable(sql));
    const write = () => full.setAll([["a/1", { text: "x".repeat(50_000) }]]);
    // With SQLite's default pages of 4,096 bytes, ten pages hold 40,960 bytes, too few for a text
    // of 50,000.
    sql.exec("PRAGMA max_page_count = 10");
    expect(write).toThrow("database or disk is full");
    // The write had already reached memory when storing it failed, so this shows that it was taken
    // back.
    expect(full.get("a/1")).toBeNull();
    sql.exec("PRAGMA max_page_count = 1000");
    write();
    expect(full.get("a/1")).not.toBeNull();
  });
});

describe("in memory", () => {
  const documents = new Documents(new SqliteTable(openDatabase(null)));

  test("stored documents are copies that can't be modified", () => {
    const data = { list: [1], at: new Date(5) };
    documents.setAll([["a/1", data]]);
    // Modifies the caller's list after the commit. The stored list must still be [1].
    data.list.push(2);
    const fields = documents.get("a/1")?.fields as typeof data;
    expect(fields).toEqual({ list: [1], at: new Time(5) });
    expect(() => fields.list.push(3)).toThrow(TypeError);
  });

  test.each([
    ["a collection's path", "a", {}],
    ["a reserved name", "a/__b__", {}],
    ["an empty name", "a//b/c", {}],
    ["an undefined field", "a/2", { b: undefined }],
    ["a function", "a/2", { b: () => 1 }],
  ])("refuses %s", (_name, path, fields) => {
    // The valid document comes first, so that its absence below proves that one refused write
    // stops the whole commit.
    expect(() =>
      documents.setAll([
        ["a/3", {}],
        [path, fields],
      ]),
    ).toThrow(expect.objectContaining({ code: "invalid-argument" }));
    expect(documents.get("a/3")).toBeNull();
  });

  test("every commit has a later time, even if the clock is set back", () => {
    vi.useFakeTimers({ now: 1_000_000 });
    // The steps set the clock to 1,000,000, again 1,000,000, then 995,000 and 995,001
    // milliseconds. This covers a clock that stands still and one that goes back.
    const times = [0, 0, -5_000, 1].map((step) => {
      vi.setSystemTime(Date.now() + step);
      // The content has to differ each time, since writing the same content again keeps the old
      // version and its time.
      documents.setAll([["a/1", { step: Math.random() }]]);
      return documents.get("a/1")?.updated;
    });
    vi.useRealTimers();
    // The set drops repeated times and the sort orders them, so the lists are equal only if each
    // time is later than the one before.
    expect(times).toEqual([...new Set(times)].sort());
    expect(times[0]).toMatch(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{9}Z$/);
  });

  test("a follower's writes are reported together with the first one, even if a listener fails", () => {
    const log = vi.spyOn(console, "error").mockImplementation(() => {});
    const heard: string[][] = [];
    const hear = (changes: Change[]) => heard.push(changes.map(({ path }) => path));
    const fail = () => {
      throw new Error("broken listener");
    };
    const stops = [
      documents.follow(([change]) => {
        // The first step, order/1, leads to a second, order/2, and that to a third, order/1 with
        // `told`. The third makes this line write order/2 again, but its content is the same, so
        // no further step follows and the chain ends.
        if (change?.path === "order/1") documents.setAll([["order/2", {}]]);
        if (change?.path === "order/2") documents.setAll([["order/1", { told: true }]]);
      }),
      documents.follow(fail),
      documents.onCommit(fail),
      documents.onCommit(hear),
    ];
    documents.setAll([["order/1", {}]]);
    for (const stop of stops) stop();
    documents.setAll([["order/3", {}]]);
    // The three steps are merged into one report with one entry per path. Nothing is heard of
    // order/3, because all had unsubscribed by then.
    expect(heard).toEqual([["order/1", "order/2"]]);
    // The failing follower is called for each of the three steps and the failing listener once
    // after the commit, which makes four.
    expect(log).toHaveBeenCalledTimes(4);
  });

  test("a commit that can't be stored leaves nothing behind, including its followers' writes", () => {
    const sql = openDatabase(null);
    const full = new Documents(new SqliteTable(sql), {
      checkGrowth(length) {
        if (length > 100) throw new Error("full");
      },
    });
    sql.exec("CREATE TABLE letters (text TEXT)");
    full.setAll([["a/1", { count: 1 }]]);
    const heard = vi.fn();
    full.onCommit(heard);
    full.follow(() => {
      // This row goes in through the same connection while the commit is still open, so it has to
      // vanish with the commit.
      sql.exec("INSERT INTO letters VALUES ('You have news')");
      // The condition ends the chain: the follower is called again for a/2 and finds it there. Its
      // 200 letters exceed the guard's limit of 100.
      if (!full.get("a/2")) full.setAll([["a/2", { text: "x".repeat(200) }]]);
    });
    // An error from the guard reaches the caller, whereas one thrown by a follower would only be
    // logged.
    expect(() => full.setAll([["a/1", { count: 2 }]])).toThrow("full");
    expect([...full].map(({ path, fields }) => [path, fields])).toEqual([["a/1", { count: 1 }]]);
    expect(sql.prepare("SELECT * FROM letters").all()).toEqual([]);
    expect(heard).not.toHaveBeenCalled();
  });

  test.each<[string, Filter]>([
    ["one value", { field: "shop", op: "==", value: "s3" }],
    ["null", { field: "shop", op: "==", value: null }],
    ["a nested number", { field: "sale.off", op: "==", value: 2 }],
    ["one of several values", { field: "shop", op: "in", value: ["s1", "s2", null] }],
    ["an item of a list", { field: "tags", op: "array-contains", value: 4 }],
    ["one of several items", { field: "tags", op: "array-contains-any", value: [4, 5] }],
    ["a map", { field: "sale", op: "==", value: { off: 1 } }],
    ["either of two fields", { or: [shopIs("s1"), { field: "sale.off", op: "==", value: 0 }] }],
    ["both of two fields", { and: [shopIs("s1"), { field: "sale.off", op: "==", value: 1 }] }],
  ])("a large collection finds %s, also after changes", (_name, filter) => {
    const many = new Documents(new SqliteTable(openDatabase(null)));
    // Number 7 gets shop "s2", tags [0, 1, 0] and sale { off: 1 }. Number 6 gets "s1", [6, 0, 6]
    // and no sale, as spreading 0 adds nothing. The repeated tag would reveal a document that is
    // found twice.
    const fields = (at: number) => ({
      shop: at % 5 ? `s${at % 5}` : null,
      tags: [at % 7, (at + 1) % 7, at % 7],
      ...(at % 2 && { sale: { off: at % 3 } }),
    });
    const query = { collection: "goods", where: [filter] };
    // Runs the query over every document and so gives the result that the faster search must
    // match.
    const scan = () => runQuery(query, [...many]);
    many.setAll(Array.from({ length: 300 }, (_, at) => [`goods/${at}`, fields(at)]));
    const first = many.query(query);
    expect(first.length).toBeGreaterThan(0);
    expect(first).toEqual(scan());

    // Numbers 0 to 149 go to every third path up to goods/447. This rewrites 100 existing
    // documents, nearly all with other content, and adds 50 new ones.
    many.setAll(Array.from({ length: 150 }, (_, at) => [`goods/${at * 3}`, fields(at)]));
    many.commit([{ kind: "delete", path: first[0]?.path ?? "" }]);
    // Without a difference here, the comparison below could pass on outdated results.
    expect(many.query(query)).not.toEqual(first);
    expect(many.query(query)).toEqual(scan());
  });

  test("writing the same content again is no change", () => {
    documents.setAll([["same/1", { a: 1, b: { c: [1], d: null } }]]);
    const before = documents.get("same/1");
    const heard = vi.fn();
    const stop = documents.onCommit(heard);
    documents.setAll([["same/1", { b: { d: null, c: [1] }, a: 1 }]]);
    stop();
    // `toBe` demands the very same object, so not even the time of the update may have changed.
    // The order of the keys doesn't count as content.
    expect(documents.get("same/1")).toBe(before);
    expect(heard).not.toHaveBeenCalled();
  });
});
