import { readFile } from "node:fs/promises";
import { join } from "node:path";
import { pathToFileURL } from "node:url";
import type { BuildOptions, Plugin } from "esbuild";

/**
 * Modules read sample pictures and settings relative to their own file, so each keeps its
 * original path.
 */
const keepPlaces: Plugin = {
  name: "keep-places",
  setup: ({ onLoad }) =>
    onLoad({ filter: /[\\/]backend[\\/].*\.ts$/ }, async ({ path }) => {
      const place = JSON.stringify(pathToFileURL(path).href);
      const code = await readFile(path, "utf8");
      return { contents: code.replace(/\bimport\.meta\.url\b/g, place), loader: "ts" };
    }),
};

/** Some tables name icons, which the back end never draws but would load at each start. */
const leaveOutIcons: Plugin = {
  name: "leave-out-icons",
  setup({ onResolve, onLoad }) {
    onResolve({ filter: /^lucide-react$/ }, ({ path }) => ({ path, namespace: "icons" }));
    onLoad({ filter: /./, namespace: "icons" }, () => ({ contents: "module.exports = {}" }));
  },
};

/**
 * Bundles a module of the back end with its imports into one file, which starts three times as
 * fast.
 */
export const bundleOptions = (root: string, module: string, outfile: string) =>
  ({
    entryPoints: [join(root, "backend", module)],
    outfile,
    bundle: true,
    packages: "external",
    platform: "node",
    format: "esm",
    target: "node20",
    sourcemap: "inline",
    sourcesContent: false,
    logLevel: "warning",
    plugins: [keepPlaces, leaveOutIcons],
  }) satisfies BuildOptions;
