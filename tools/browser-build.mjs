import { createRequire } from "node:module";
import { dirname, join } from "node:path";

const require = createRequire(createRequire(import.meta.url).resolve("firebase/package.json"));

/**
 * The file of an SDK package for browsers. Node would load the one with gRPC, which the local back end
 * doesn't speak.
 */
export function browserBuild(name) {
  const manifest = require.resolve(`@firebase/${name}/package.json`);
  return join(dirname(manifest), require(manifest).exports["."].browser.import);
}
