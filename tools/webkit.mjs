import { spawn, spawnSync } from "node:child_process";

/** WebKit (Safari's engine) with its driver, a virtual screen, and their Debian packages. */
const PROGRAMS = { WebKitWebDriver: "webkit2gtk-driver", Xvfb: "xvfb" };

const isThere = (program) => spawnSync("which", [program]).status === 0;

export const hasWebKit = () => Object.keys(PROGRAMS).every(isThere);

const apt = (...args) =>
  new Promise((resolve) => {
    const env = { ...process.env, DEBIAN_FRONTEND: "noninteractive" };
    spawn("apt-get", [...args, "-y", "-qq"], { env, stdio: "ignore" })
      .on("error", resolve)
      .on("close", resolve);
  });

/** Installs Debian's WebKit if we are root. Returns whether there is one now. */
export async function ensureWebKit() {
  if (!hasWebKit() && process.getuid?.() === 0 && isThere("apt-get")) {
    await apt("update");
    await apt("install", "--no-install-recommends", ...Object.values(PROGRAMS));
  }
  return hasWebKit();
}
