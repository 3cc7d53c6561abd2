import { runnerImport } from "vite";

/**
 * A module called "….built.ts" runs once, in the build: browsers get what it exports, as plain data,
 * without all that was needed to work it out.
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
