import { spawn } from "node:child_process";
import { needBuild } from "./last-build.mjs";
import { giveUp, root } from "./prepare.mjs";

/** Serves the last build with its own back end and fresh sample data. */
export async function startBuiltSite(settings = {}) {
  needBuild();
  const server = spawn(process.execPath, ["--import", "tsx", "backend/server.ts"], {
    cwd: root,
    env: { ...process.env, PORT: "0", ZEMORA_DATA: "memory", ZEMORA_SITE: "dist", ...settings },
    // The server ends when this channel closes, even if this process fails.
    stdio: ["ignore", "pipe", "inherit", "ipc"],
  });
  const origin = await new Promise((resolve) => {
    let said = "";
    server.stdout.on("data", (text) => {
      said += text;
      const address = /http:\/\/localhost:\d+/.exec(said)?.[0];
      if (address) resolve(address);
    });
    server.on("exit", () => giveUp(`The site could not start.\n${said}`));
  });
  return {
    origin,
    stop() {
      server.removeAllListeners("exit");
      server.kill();
    },
  };
}
