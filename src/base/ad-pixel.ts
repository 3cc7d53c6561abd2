import { AD_PIXEL_ID, AD_PIXEL_SCRIPT } from "../platform/settings";
import { affiliatePaths, consolePaths, sitePaths } from "./paths";

type Command = [name: string, ...details: unknown[]];

/** The command function of Meta's pixel. It queues commands until its script has loaded. */
type Pixel = {
  (...command: Command): void;
  callMethod?: (...command: Command) => void;
  push: Pixel;
  queue: Command[];
  loaded: boolean;
  version: string;
};

declare global {
  var fbq: Pixel | undefined;
  var _fbq: Pixel | undefined;
}

const ROBOTS = /HeadlessChrome|bot|crawler|spider|Lighthouse/i;

/** Excludes staff pages, and pages with secrets, where no third-party script may run. */
const WITHOUT_PIXEL = [
  consolePaths.home,
  sitePaths.unsubscribe,
  affiliatePaths.connectExtension,
  affiliatePaths.affiliateExtension,
];

/** Sellers and robots are not counted. */
export const isPixelAllowed = (path: string, host: string, userAgent: string): boolean =>
  !WITHOUT_PIXEL.some((start) => path.toLowerCase().startsWith(start)) &&
  !/^seller\./i.test(host) &&
  !ROBOTS.test(userAgent);

function installPixel(): Pixel {
  const pixel = ((...command: Command) => {
    if (pixel.callMethod) pixel.callMethod(...command);
    else pixel.queue.push(command);
  }) as Pixel;
  Object.assign(pixel, { push: pixel, loaded: true, version: "2.0", queue: [] });
  globalThis.fbq = pixel;
  globalThis._fbq ??= pixel;

  const script = document.createElement("script");
  script.async = true;
  script.src = AD_PIXEL_SCRIPT;
  document.head.append(script);
  return pixel;
}

let started = false;

/** Once started, the script runs until the next page load. */
export const isPixelRunning = (): boolean => started;

/** Starts the pixel where it may run. Returns whether it is running. */
export function ensureAdPixel(): boolean {
  if (started) return true;
  const { pathname, hostname } = location;
  if (!/^\d{6,20}$/.test(AD_PIXEL_ID) || !AD_PIXEL_SCRIPT) return false;
  if (!isPixelAllowed(pathname, hostname, navigator.userAgent)) return false;
  started = true;
  const pixel = globalThis.fbq ?? installPixel();
  pixel("init", AD_PIXEL_ID);
  pixel("track", "PageView");
  return true;
}

export function trackPixelEvent(name: string, parameters: Record<string, unknown>): void {
  if (ensureAdPixel()) globalThis.fbq?.("track", name, parameters);
}
