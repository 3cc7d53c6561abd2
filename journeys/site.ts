import { type ChildProcess, spawn } from "node:child_process";
import { cp, rm } from "node:fs/promises";
import { join } from "node:path";
import { addressOf } from "../tools/built-site.mjs";

const dataFolder = join(import.meta.dirname, "../.data");

export const BUNDLED_BACK_END = join(dataFolder, "back-end.mjs");

/** The data folder that journeys copy. */
export const SAMPLE_DATA = join(dataFolder, "journey-sample");

const FAKE_CLOCK = new URL("fake-clock.mjs", import.meta.url).href;

export type Site = {
  origin: string;
  /** Sets the server's clock, if the journey has set `beginsAt`. */
  setClock?: (time: number) => Promise<void>;
  stop: () => Promise<void>;
};

type Start = {
  /** A data folder, or "memory". */
  data: string;
  /** The time at which the server's clock stands still. */
  time?: number | null;
  isEmpty?: boolean;
};

/** Starts the built site with a back end of its own, with sample data unless the folder has data. */
export async function startSite({ data, time = null, isEmpty = false }: Start): Promise<Site> {
  const settings = {
    PORT: "0",
    ZEMORA_DATA: data,
    ZEMORA_SITE: "dist",
    ZEMORA_SAMPLE: isEmpty ? "none" : "",
  };
  const clock = time === null ? [] : ["--import", FAKE_CLOCK];
  const server: ChildProcess = spawn(process.execPath, [...clock, BUNDLED_BACK_END], {
    env: { ...process.env, ...settings, ZEMORA_CLOCK: String(time) },
    stdio: ["ignore", "pipe", "inherit", "ipc"],
  });
  return {
    origin: await addressOf(server),
    setClock: (next) =>
      new Promise((resolve) => {
        server.once("message", () => resolve());
        server.send(next);
      }),
    stop: () =>
      new Promise((resolve) => {
        server.on("exit", () => resolve());
        server.kill();
      }),
  };
}

/**
 * Starts a site with a copy of the sample data in this folder, which is deleted at the end. `change`
 * may change the copy first.
 */
export async function startWithCopiedData(
  folder: string,
  change?: (database: string) => void,
): Promise<Site> {
  await cp(SAMPLE_DATA, folder, { recursive: true });
  change?.(join(folder, "zemora.db"));
  const site = await startSite({ data: folder });
  return {
    ...site,
    async stop() {
      await site.stop();
      await rm(folder, { recursive: true });
    },
  };
}
