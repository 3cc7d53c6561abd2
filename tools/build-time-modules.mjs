import { runnerImport } from "vite";

/**
 * Runs each module named "….built.ts" once, during the build. Browsers get its exports as plain data
 * and none of its code.
 *
 * @returns {import("vite").Plugin}
 */
export function buildTimeModules() {
  let site;
  return {
    name: "build-time-modules",
    apply: "build",
    enforce: "pre",
    configResolved(config) {
      site = config;
    },
    async load(id) {
      if (!id.endsWith(".built.ts")) return null;
      const { root, mode } = site;
      const { module } = await runnerImport(id, {
        configFile: false,
        logLevel: "warn",
        root,
        mode,
      });
      return Object.entries(module)
        .map(([name, value]) => `export const ${name} = ${JSON.stringify(value)};`)
        .join("\n");
    },
  };
}
