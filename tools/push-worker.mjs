import { build } from "vite";

const FILE = "firebase-messaging-sw.js";

/**
 * Builds the service worker for push messages and serves it at the site's root. It can't share files
 * with the site, so it has its own build with the same settings.
 *
 * @returns {import("vite").Plugin}
 */
export function pushWorker() {
  let site;

  async function bundle() {
    const { output } = await build({
      configFile: false,
      root: site.root,
      mode: site.mode,
      logLevel: "warn",
      build: {
        write: false,
        target: site.build.target,
        rolldownOptions: {
          input: "src/push-worker/worker.ts",
          output: { format: "iife", entryFileNames: FILE },
        },
      },
    });
    return output[0].code;
  }

  return {
    name: "push-worker",
    configResolved(config) {
      site = config;
    },
    configureServer(server) {
      server.middlewares.use(`/${FILE}`, (_request, response, next) => {
        bundle().then((code) => {
          response.setHeader("Content-Type", "text/javascript; charset=utf-8");
          response.end(code);
        }, next);
      });
    },
    async generateBundle() {
      this.emitFile({ type: "asset", fileName: FILE, source: await bundle() });
    },
  };
}
