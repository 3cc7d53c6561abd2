import { onRequest } from "firebase-functions/https";
import { onSchedule } from "firebase-functions/scheduler";
import { onObjectFinalized } from "firebase-functions/storage";

const region = "asia-northeast1";

let backEnd;
const open = () => {
  backEnd ??= import("./back-end.mjs")
    .then(({ openHostedBackEnd }) => openHostedBackEnd())
    .catch((error) => {
      console.error("[back end] can't start:", error);
      process.exit(1);
    });
  return backEnd;
};

// A new instance reads all documents before its first request. No other function may do so: each
// back end that opens takes over from the last one.
if (process.env.FUNCTION_TARGET === "api") open();

/** One instance answers all calls, because it keeps the documents in memory. */
export const api = onRequest(
  {
    region,
    minInstances: 1,
    maxInstances: 1,
    concurrency: 1000,
    cpu: 1,
    memory: "2GiB",
    timeoutSeconds: 120,
    invoker: "public",
  },
  async (request, response) => {
    const { answer } = await open();
    await answer(request, response);
  },
);

/** Gives the back end the processor for its triggers and schedules, which run every second. */
export const clock = onSchedule(
  { region, schedule: "* * * * *", timeoutSeconds: 120, memory: "256MiB" },
  async () => {
    const host = `${region}-${process.env.GCLOUD_PROJECT}.cloudfunctions.net`;
    await fetch(`https://${host}/api/clock`, { method: "POST" });
  },
);

/** Runs after each upload. */
export const pictures = onObjectFinalized(
  { region, bucket: process.env.VITE_FIREBASE_STORAGE_BUCKET, memory: "512MiB" },
  async ({ data }) => {
    const { checkPicture } = await import("./pictures.mjs");
    await checkPicture(data);
  },
);

/** Lets the emulators begin with other data, which a running back end would not see. */
export const restart = process.env.FUNCTIONS_EMULATOR
  ? onRequest({ region }, () => process.exit())
  : undefined;
