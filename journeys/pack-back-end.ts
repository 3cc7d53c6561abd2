import { readFile } from "node:fs/promises";
import { join } from "node:path";
import { pathToFileURL } from "node:url";
import { build, type Plugin } from "esbuild";

const root = join(import.meta.dirname, "..");

export const PACKED_BACK_END = join(root, ".data/back-end.mjs");

/** Sample pictures and settings are read from beside the file that needs them. */
const keepPlaces: Plugin = {
  name: "keep-places",
  setup: ({ onLoad }) =>
    onLoad({ filter: /[\\/]backend[\\/].*\.ts$/ }, async ({ path }) => {
      const place = JSON.stringify(pathToFileURL(path).href);
      const code = await readFile(path, "utf8");
      return { contents: code.replaceAll("import.meta.url", place), loader: "ts" };
    }),
};

/** Each journey starts a back end: as one file it is there in a third of the time. */
export default async function packBackEnd() {
  await build({
    entryPoints: [join(root, "backend/server.ts")],
    outfile: PACKED_BACK_END,
    bundle: true,
    packages: "external",
    platform: "node",
    format: "esm",
    target: "node20",
    logLevel: "warning",
    plugins: [keepPlaces],
  });
}
