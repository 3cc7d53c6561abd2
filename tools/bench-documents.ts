/*
 * Starts a document server in a child process and measures it with the browser build of the
 * Firebase SDK. Writes go to the child as process messages, while queries and listeners reach it
 * as a Firestore emulator on the port that it prints. The measurements share one server and one
 * client and must run one after another, because a message from the child doesn't say which
 * request it answers.
 */
import { type ChildProcess, spawn } from "node:child_process";
import { once } from "node:events";
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { Readable } from "node:stream";
import { initializeApp } from "firebase/app";
import type * as Firestore from "firebase/firestore";
import { browserBuild } from "./browser-build.mjs";
import { type Measure, median } from "./measure";

/**
 * An import of a path found at run time has no type of its own, so the return type states it.
 */
export const loadFirestore = (): Promise<typeof Firestore> => import(browserBuild("firestore"));

/** Measures reading and writing documents with the real SDK and a data folder on disk. */
export async function benchDocuments(): Promise<Measure[]> {
  const sdk = await loadFirestore();
  const folder = mkdtempSync(join(tmpdir(), "zemora-bench-"));
  // The "ipc" channel is what makes `server.send` and the "message" events work; stdout carries
  // the port.
  const server = spawn(
    process.execPath,
    ["--expose-gc", "--import", "tsx", "backend/testing/document-server.ts", folder],
    { stdio: ["ignore", "pipe", "inherit", "ipc"] },
  );
  const [port] = await once(server.stdout as Readable, "data");
  const reader = sdk.getFirestore(initializeApp({ projectId: "bench" }));
  sdk.connectFirestoreEmulator(reader, "127.0.0.1", Number(port));

  try {
    return [
      await measureWrites(server),
      await measureLiveQuery(sdk, reader, server),
      await measureQuery(sdk, reader, server),
      ...(await measureOpenTab(sdk, reader, server)),
    ];
  } finally {
    // The client ends before its server, and the server before the folder that it was given.
    await sdk.terminate(reader);
    server.kill();
    rmSync(folder, { recursive: true });
  }
}

/** Returns when the documents are on disk. */
async function store(server: ChildProcess, documents: [path: string, fields: object][]) {
  server.send(documents);
  // The next message counts as the answer, whatever it holds. Two calls at once would both end at
  // the first one.
  await once(server, "message");
}

async function measureWrites(server: ChildProcess): Promise<Measure> {
  await store(server, [["writes/first", { at: 0 }]]);
  const start = performance.now();
  for (let at = 0; at < 1000; at++) await store(server, [[`writes/${at}`, { at }]]);
  // This turns milliseconds into seconds and isn't an average: 4,000 ms for all the writes give 4
  // s.
  const value = (performance.now() - start) / 1000;
  return { name: "1,000 writes one after another", value, limit: 8, unit: "s" };
}

async function measureLiveQuery(
  sdk: typeof Firestore,
  reader: Firestore.Firestore,
  server: ChildProcess,
): Promise<Measure> {
  const times: number[] = [];
  let heard = (_at: number) => {};
  const stop = sdk.onSnapshot(
    sdk.query(sdk.collection(reader, "live"), sdk.orderBy("at", "desc"), sdk.limit(20)),
    (snapshot) => heard(snapshot.docs[0]?.get("at")),
  );
  for (let at = 0; at < 101; at++) {
    const arrival = new Promise<number>((resolve) => {
      // Set before the write, so that its snapshot can't be missed. Snapshots with another newest
      // number, such as those of earlier writes, leave the promise open.
      heard = (newest) => newest === at && resolve(performance.now());
    });
    const start = performance.now();
    const written = store(server, [[`live/${at}`, { at }]]);
    times.push((await arrival) - start);
    // The snapshot may come before the child's answer. If the loop went on without that answer,
    // the next `store` would take it for its own.
    await written;
  }
  stop();
  return {
    name: "write to another client's live query",
    value: median(times),
    limit: 10,
    unit: "ms",
  };
}

async function measureQuery(
  sdk: typeof Firestore,
  reader: Firestore.Firestore,
  server: ChildProcess,
): Promise<Measure> {
  // 7,919 and 10,000 share no factor, so each price from 0 to 9,999 occurs exactly once. Document
  // 2, for example, costs 15,838 % 10,000 = 5,838.
  await store(
    server,
    Array.from({ length: 10_000 }, (_, at) => [
      `goods/${at}`,
      { title: `Camera ${at}`, shop: `s${at % 7}`, price: (at * 7919) % 10_000 },
    ]),
  );
  const times: number[] = [];
  for (let at = 0; at < 21; at++) {
    // The lower bound moves with each round, so no query repeats the last: round 20 wants the
    // prices 20 to 69.
    const wanted = sdk.query(
      sdk.collection(reader, "goods"),
      sdk.where("price", ">=", at),
      sdk.orderBy("price"),
      sdk.limit(50),
    );
    const start = performance.now();
    const { size } = await sdk.getDocs(wanted);
    times.push(performance.now() - start);
    if (size !== 50) throw new Error(`The query found ${size} documents`);
  }
  return { name: "query over 10,000 documents", value: median(times), limit: 50, unit: "ms" };
}

/** An open tab gets every change. Time and memory for each must not grow. */
async function measureOpenTab(
  sdk: typeof Firestore,
  reader: Firestore.Firestore,
  server: ChildProcess,
): Promise<Measure[]> {
  const change = async (count: number) => {
    server.send(count);
    const [{ times, heapBytes }] = await once(server, "message");
    // Only the last 1,000 times count, so after 10,000 changes the median tells of the end of the
    // run.
    return { time: median(times.slice(-1_000)), megabytes: heapBytes / 1e6 };
  };
  await change(1);
  let stop = () => {};
  // Waits for the first snapshot, so that the tab is really listening before the changes are
  // measured.
  await new Promise((resolve) => {
    stop = sdk.onSnapshot(sdk.doc(reader, "live/one"), resolve);
  });
  // The server always keeps the last changes, for browsers that reconnect.
  const before = await change(3_000);
  const after = await change(10_000);
  stop();
  // A change of 0.03 ms beside one of 0.02 ms gives 1.5, within the limit. Memory that shrank
  // counts as 0 MB.
  return [
    {
      name: "a change with an open tab, after 10,000 others, beside one at first",
      value: after.time / before.time,
      limit: 2,
      unit: "times as long",
    },
    {
      name: "what the server keeps for an open tab of 10,000 changes",
      value: Math.max(0, after.megabytes - before.megabytes),
      limit: 2,
      unit: "MB",
    },
  ];
}
