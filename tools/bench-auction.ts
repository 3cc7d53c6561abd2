/*
 * Times how long a bid takes to reach 50 Firestore clients that all listen to one auction listing.
 * A spawned server prints its port and the bidders' tokens as JSON. Every client keeps its latest
 * price and arrival time in the shared `seen` array, and `shown` watches that array through the
 * `heard` callback. Bids run one at a time, because `heard` can serve only one waiting promise.
 */
import { spawn } from "node:child_process";
import { once } from "node:events";
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { Readable } from "node:stream";
import { initializeApp } from "firebase/app";
import { loadFirestore } from "./bench-documents";
import { type Measure, median } from "./measure";

const PAGES = 50;
const BIDS = 21;

/** Measures the time from a bid until all open pages show its price. */
export async function benchAuction(): Promise<Measure[]> {
  const sdk = await loadFirestore();
  const folder = mkdtempSync(join(tmpdir(), "zemora-bench-"));
  const server = spawn(
    process.execPath,
    ["--import", "tsx", "backend/testing/auction-server.ts", folder],
    { stdio: ["ignore", "pipe", "inherit"] },
  );
  const [line] = await once(server.stdout as Readable, "data");
  const { port, tokens }: { port: number; tokens: string[] } = JSON.parse(line);

  const seen = Array.from({ length: PAGES }, () => ({ priceBdt: 0, at: 0 }));
  let heard = () => {};
  const pages = seen.map((page, at) => {
    // Each app has a name of its own, so each page gets a separate client that must hear of the
    // price by itself.
    const db = sdk.getFirestore(initializeApp({ projectId: "bench" }, `page ${at}`));
    sdk.connectFirestoreEmulator(db, "127.0.0.1", port);
    const stop = sdk.onSnapshot(sdk.doc(db, "v4AuctionListings/camera"), (lot) => {
      Object.assign(page, { priceBdt: lot.get("currentBidBdt"), at: performance.now() });
      heard();
    });
    return { db, stop };
  });

  /** Resolves when every page shows this price or a higher one. */
  const shown = (priceBdt: number) =>
    new Promise<void>((resolve) => {
      heard = () => {
        if (seen.every((page) => page.priceBdt >= priceBdt)) resolve();
      };
      // All snapshots may have come before the bid's answer. Without this check nothing might call
      // `heard` again, and the promise would never resolve.
      heard();
    });

  async function bid(at: number): Promise<number> {
    const data = { listingId: "camera", maxBidBdt: 1_000 * (at + 1) };
    const response = await fetch(
      `http://127.0.0.1:${port}/bench/asia-northeast1/placeV4AuctionBid`,
      {
        method: "POST",
        headers: {
          "Content-Type": "application/json",
          Authorization: `Bearer ${tokens[at % tokens.length]}`,
        },
        body: JSON.stringify({ data }),
      },
    );
    return (await response.json()).result.priceBdt;
  }

  try {
    await shown(1);
    const times: number[] = [];
    for (let at = 0; at < BIDS; at++) {
      const start = performance.now();
      const priceBdt = await bid(at);
      await shown(priceBdt);
      // Bid 0 isn't counted, so 20 bids on 50 pages give 1,000 times for the median.
      if (at > 0) times.push(...seen.map((page) => page.at - start));
    }
    const name = `a bid's price on ${PAGES} open pages`;
    return [{ name, value: median(times), limit: 50, unit: "ms" }];
  } finally {
    for (const { stop } of pages) stop();
    await Promise.all(pages.map(({ db }) => sdk.terminate(db)));
    server.kill();
    rmSync(folder, { recursive: true });
  }
}
