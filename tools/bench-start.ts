/*
 * Measures how the hosted back end starts with a million stored documents. Processor time, because a
 * function has one processor, and this machine may be busy.
 */
import { spawn } from "node:child_process";
import { once } from "node:events";
import type { Readable } from "node:stream";
import { FIREBASE_WEB_CONFIG } from "../src/platform/settings";
import { buildFunction } from "./hosted-project";

const MOST_SECONDS = 10;
const MOST_MEGABYTES = 1_000;
const TIMES = 3;

await buildFunction();
const platform = spawn(
  process.execPath,
  ["--import", "tsx", "backend/testing/business-server.ts"],
  {
    stdio: ["ignore", "pipe", "inherit"],
  },
);
const [port] = await once(platform.stdout as Readable, "data");
const env = {
  ...process.env,
  GCLOUD_PROJECT: FIREBASE_WEB_CONFIG.projectId,
  FIRESTORE_EMULATOR_HOST: `127.0.0.1:${Number(port)}`,
  FIREBASE_AUTH_EMULATOR_HOST: "none",
};

const starts: { seconds: number; megabytes: number }[] = [];
for (let at = 0; at < TIMES; at++) {
  const start = spawn(process.execPath, ["tools/hosted-start.mjs"], {
    env,
    stdio: ["ignore", "pipe", "inherit"],
  });
  const [line] = await once(start.stdout as Readable, "data");
  const [seconds = Number.NaN, megabytes = Number.NaN] = String(line).split(" ").map(Number);
  starts.push({ seconds, megabytes });
}
platform.kill();

// Others who use the machine can only make a start slower.
const seconds = Math.min(...starts.map((start) => start.seconds));
const megabytes = Math.max(...starts.map((start) => start.megabytes));
console.log(`Processor time: ${seconds.toFixed(1)} s (at most ${MOST_SECONDS})`);
console.log(`Memory: ${megabytes.toFixed(0)} MB (at most ${MOST_MEGABYTES})`);
process.exitCode = seconds <= MOST_SECONDS && megabytes <= MOST_MEGABYTES ? 0 : 1;
