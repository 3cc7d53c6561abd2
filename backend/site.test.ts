/*
 * Starts one HTTP server on a free local port and checks over real requests what each kind of site
 * answers. The server looks up `site` at each request, so a test swaps in a development or a built
 * site by assigning that variable. The tests share one temporary folder and run in order, so files
 * that one test writes are still there for the next.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterAll, beforeAll, expect, test } from "vitest";
import { CONTENT_SECURITY_POLICY } from "./content-security-policy";
import { openDevelopmentSite } from "./development";
import { builtSite, type Site } from "./site";

const root = mkdtempSync(join(tmpdir(), "site-"));
const server = createServer((request, response) => site(request, response));
let site: Site;
let origin: string;

beforeAll(async () => {
  // Port 0 lets the system pick a free port, so the address is known only once the server listens.
  await new Promise<void>((resolve) => server.listen(0, "127.0.0.1", resolve));
  origin = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});
afterAll(() => {
  server.close();
  rmSync(root, { recursive: true });
});

test("source files are served, but secret files among them aren't", async () => {
  mkdirSync(join(root, ".data"));
  const files = ["notes.txt", ".env", ".data/zemora.db", ".data/zemora.db-wal"];
  // Every file exists, so a 403 shows a refusal and not just a missing file.
  for (const file of files) writeFileSync(join(root, file), "text");
  ({ site } = await openDevelopmentSite(server, root));
  const answers = files.map((file) => fetch(`${origin}/${file}`));
  // `Promise.all` keeps the order of `files`, so each status lines up with its file name.
  const statuses = (await Promise.all(answers)).map(({ status }) => status);
  expect(statuses).toEqual([200, 403, 403, 403]);
});

test("a build is sent compressed if the browser accepts that", async () => {
  // 30 characters repeated 500 times make 15,000, so the compressed answer below must stay under
  // 1,500 bytes.
  const text = "const words = 'much the same';".repeat(500);
  writeFileSync(join(root, "index.html"), "<p>Page</p>");
  writeFileSync(join(root, "app.js"), text);
  site = builtSite(root);
  const ask = async (path: string, encoding: string) => {
    const response = await fetch(`${origin}${path}`, { headers: { "accept-encoding": encoding } });
    const { status, headers } = response;
    // Without the header the length counts as infinite, so the size check fails instead of passing
    // with 0.
    const length = Number(headers.get("content-length")) || Number.POSITIVE_INFINITY;
    return {
      status,
      length,
      encoding: headers.get("content-encoding"),
      kept: headers.get("cache-control"),
      policy: headers.get("content-security-policy"),
      text: await response.text(),
    };
  };
  expect(await ask("/app.js", "identity")).toMatchObject({ encoding: null, text });
  for (const encoding of ["gzip", "br"]) {
    // `deflate` comes first to show that the server passes over an encoding it doesn't offer.
    const answer = await ask("/app.js", `deflate, ${encoding}`);
    expect(answer).toMatchObject({ status: 200, encoding, text });
    expect(answer.length).toBeLessThan(text.length / 10);
  }
  expect(await ask("/any/page", "gzip")).toMatchObject({
    status: 200,
    text: "<p>Page</p>",
    policy: CONTENT_SECURITY_POLICY,
  });
  // The extension makes this a missing file, not a page, and the browser mustn't keep that answer.
  expect(await ask("/assets/no.js", "gzip")).toMatchObject({ status: 404, kept: "no-cache" });
  // The site already exists when this file is written, so the test also shows that files are
  // looked up at each request.
  writeFileSync(join(root, "faq.html"), "<p>Answers</p>");
  expect(await ask("/faq", "gzip")).toMatchObject({ status: 200, text: "<p>Answers</p>" });
});

test("a returning visitor gets changed files only", async () => {
  writeFileSync(join(root, "index.html"), "<p>Page</p>");
  site = builtSite(root);
  const first = await fetch(`${origin}/any/page`);
  const headers = { "if-none-match": first.headers.get("etag") ?? "" };
  expect((await fetch(`${origin}/any/page`, { headers })).status).toBe(304);
  // The 404 carries the same page shell and so the same ETag, yet it must not turn into a 304.
  expect((await fetch(`${origin}/no.js`, { headers })).status).toBe(404);
  // The size grows from 11 to 19 bytes, so the ETag changes even if both writes fall within the
  // same millisecond.
  writeFileSync(join(root, "index.html"), "<p>Another page</p>");
  expect(await (await fetch(`${origin}/any/page`, { headers })).text()).toBe("<p>Another page</p>");
});

test("a page requested during a new build arrives a moment later", async () => {
  // `force` accepts that the file may not exist, for example when this test runs alone.
  rmSync(join(root, "index.html"), { force: true });
  site = builtSite(root);
  const ask = () => fetch(`${origin}/any/page`);
  expect(await ask()).toMatchObject({ status: 503 });
  writeFileSync(join(root, "index.html"), "<p>New page</p>");
  expect(await (await ask()).text()).toBe("<p>New page</p>");
});
