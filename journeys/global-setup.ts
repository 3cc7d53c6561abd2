import { dirname, join } from "node:path";
import { build } from "esbuild";
import { bundleOptions } from "../backend/bundle";
import { needBuild } from "../tools/last-build.mjs";
import { learnTopicsNow } from "../tools/learn-topics-now";

const root = join(import.meta.dirname, "..");

export const BUNDLED_BACK_END = join(root, ".data/back-end.mjs");

/** Each journey starts a back end of its own. As one file it starts three times as fast. */
export default async function bundleBackEnd() {
  needBuild();
  const options = bundleOptions(root, "server.ts", BUNDLED_BACK_END);
  const learn = learnTopicsNow(dirname(BUNDLED_BACK_END));
  await build({ ...options, plugins: [learn, ...options.plugins] });
}
