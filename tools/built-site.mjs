import { spawn } from "node:child_process";
import { needBuild } from "./last-build.mjs";
import { giveUp, root } from "./prepare.mjs";

/** Resolves with the address that a started server prints. */
export const addressOf = (server) =>
  new Promise((resolve, reject) => {
    let said = "";
    server.stdout.on("data", (text) => {
      said += text;
      const address = /http:\/\/localhost:\d+/.exec(said)?.[0];
      if (address) resolve(address);
    });
    server.on("exit", () => reject(new Error(`The site could not start.\n${said}`)));
  });

/** Serves the last build with its own back end and fresh sample data. */
export async function startBuiltSite(settings = {}) {
  needBuild();
  const server = spawn(process.execPath, ["--import", "tsx", "backend/server.ts"], {
    cwd: root,
    env: { ...process.env, PORT: "0", ZEMORA_DATA: "memory", ZEMORA_SITE: "dist", ...settings },
    // The server ends when this channel closes, even if this process fails.
    stdio: ["ignore", "pipe", "inherit", "ipc"],
  });
  const origin = await addressOf(server).catch(({ message }) => giveUp(message));
  return { origin, stop: () => server.kill() };
}
