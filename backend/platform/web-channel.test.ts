import { afterAll, expect, test, vi } from "vitest";
import { openDatabase } from "../data-folder";
import { serve } from "../testing/serve";
import { createDocumentService } from "./document-service";
import { Documents } from "./documents";
import { SqliteTable } from "./sqlite-table";

const anyone = () => true;
const documents = new Documents(new SqliteTable(openDatabase(null)));
const server = await serve(
  createDocumentService({
    documents,
    access: { mayRead: anyone, mayQuery: anyone },
    readToken: () => null,
  }),
);
afterAll(server.stop);

const database = "projects/test/databases/(default)";
const CHANNEL = `http://127.0.0.1:${server.port}/google.firestore.v1.Firestore/Listen/channel`;

/** Opens a session that listens to a whole collection, as a browser does. */
async function openSession(collectionId: string, more: object = {}): Promise<string> {
  const structuredQuery = { from: [{ collectionId }] };
  const query = { parent: `${database}/documents`, structuredQuery };
  const message = { database, addTarget: { targetId: 2, query, ...more } };
  const body = new URLSearchParams({ ofs: "0", req0___data__: JSON.stringify(message) });
  const answer = await (await fetch(`${CHANNEL}?RID=1`, { method: "POST", body })).text();
  return answer.split('"')[3] ?? "";
}

type Content = { documentChange?: object; targetChange?: { resumeToken?: string } };
type Message = [number: number, content: Content[]];

/**
 * Reads until the response ends or `enough` returns true. Confirmed messages aren't sent again.
 */
async function listen(sid: string, confirmed: number, enough: (text: string) => boolean) {
  const leave = new AbortController();
  const address = `${CHANNEL}?SID=${sid}&RID=rpc&AID=${confirmed}&CI=0`;
  const { body } = await fetch(address, { signal: leave.signal });
  let text = "";
  for await (const part of body?.pipeThrough(new TextDecoderStream()) ?? []) {
    text += part;
    if (enough(text)) break;
  }
  leave.abort();
  return readFrames(text);
}

/** Each frame begins with its length. */
function readFrames(text: string): Message[] {
  const messages: Message[] = [];
  for (let at = 0; at < text.length; ) {
    const start = text.indexOf("\n", at) + 1;
    const end = start + Number(text.slice(at, start));
    if (end > text.length) break;
    messages.push(...JSON.parse(text.slice(start, end)));
    at = end;
  }
  return messages;
}

const isComplete = (text: string) => text.includes("NO_CHANGE");
const documentsIn = (messages: Message[]) =>
  messages.flatMap(([, [content]]) => (content?.documentChange ? [content.documentChange] : []));

test("nothing is read for a browser that never listens", async () => {
  documents.setAll([["silent/1", {}]]);
  const query = vi.spyOn(documents, "query");
  const sid = await openSession("silent");
  expect(query).not.toHaveBeenCalled();
  expect(documentsIn(await listen(sid, 0, isComplete))).toHaveLength(1);
  expect(query).toHaveBeenCalledOnce();
});

test("a long response ends now and then, and the next one continues it", async () => {
  const sid = await openSession("busy");
  const first = listen(sid, 0, () => false);
  for (let at = 0; at < 100; at++) {
    documents.setAll([[`busy/${at}`, { text: "x".repeat(1_000) }]]);
    await new Promise(setImmediate);
  }
  const heard = await first;
  const last = heard.at(-1)?.[0] ?? 0;
  expect(documentsIn(heard).length).toBeLessThan(100);
  const rest = await listen(sid, last, (text) => text.includes("busy/99") && isComplete(text));
  expect(rest[0]?.[0]).toBe(last + 1);
  expect(documentsIn([...heard, ...rest])).toHaveLength(100);
});

test("a browser that reconnects gets new messages only", async () => {
  documents.setAll(["old", "changed", "gone"].map((id) => [`kept/${id}`, { a: 1 }]));
  const first = await listen(await openSession("kept"), 0, isComplete);
  const resumeToken = first.at(-1)?.[1][0]?.targetChange?.resumeToken;
  documents.commit([
    { kind: "set", path: "kept/changed", fields: { a: 2 } },
    { kind: "set", path: "others/1", fields: {} },
    { kind: "delete", path: "kept/gone" },
  ]);
  const again = JSON.stringify(
    await listen(await openSession("kept", { resumeToken }), 0, isComplete),
  );
  expect(again).toContain("kept/changed");
  expect(again).toMatch(/"documentDelete":{"document":"[^"]+kept\/gone"/);
  expect(again).not.toMatch(/kept\/old|others|RESET/);

  const unknown = btoa("2020-01-01T00:00:00.000000000Z");
  const afresh = await listen(await openSession("kept", { resumeToken: unknown }), 0, isComplete);
  expect(JSON.stringify(afresh)).toContain("RESET");
  expect(documentsIn(afresh)).toHaveLength(2);
});
