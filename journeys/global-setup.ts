import { rm } from "node:fs/promises";
import { dirname, join } from "node:path";
import { build } from "esbuild";
import { bundleOptions } from "../backend/bundle";
import { needBuild } from "../tools/last-build.mjs";
import { learnTopicsNow } from "../tools/learn-topics-now";
import { BUNDLED_BACK_END, SAMPLE_DATA, startSite } from "./site";

/**
 * Each journey starts a back end of its own. As one file it starts three times as fast, and with a
 * copy of the sample data twice as fast again.
 */
export default async function prepareBackEnd() {
  needBuild();
  const options = bundleOptions(join(import.meta.dirname, ".."), "server.ts", BUNDLED_BACK_END);
  const learn = learnTopicsNow(dirname(BUNDLED_BACK_END));
  await build({ ...options, plugins: [learn, ...options.plugins] });

  await rm(SAMPLE_DATA, { recursive: true, force: true });
  const site = await startSite({ data: SAMPLE_DATA, time: Date.now() - 20 * 60_000 });
  await site.stop();
}
