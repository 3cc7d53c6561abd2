import {
  AD_PIXEL_SCRIPT,
  DOWNLOAD_ORIGIN,
  FIREBASE_WEB_CONFIG,
  FUNCTIONS_REGION,
  IS_LOCAL,
  MEASUREMENT_ID,
  META_SDK_SCRIPT,
  WORKER_URL,
} from "../src/platform/settings";

const originOf = (address: string): string => (address ? new URL(address).origin : "");

const { authDomain, projectId } = FIREBASE_WEB_CONFIG;

/** Locally, all services run on this machine under several host names. */
const PLATFORM = IS_LOCAL
  ? { connect: ["http:"], script: [], frame: [] }
  : {
      connect: [
        "https://*.googleapis.com",
        `https://${FUNCTIONS_REGION}-${projectId}.cloudfunctions.net`,
        originOf(DOWNLOAD_ORIGIN),
        originOf(WORKER_URL),
      ],
      script: ["https://apis.google.com"],
      frame: [`https://${authDomain}`],
    };

const ANALYTICS = {
  script: ["https://www.googletagmanager.com"],
  connect: [
    "https://www.googletagmanager.com",
    "https://*.google-analytics.com",
    "https://*.analytics.google.com",
  ],
};

const META = {
  script: [originOf(META_SDK_SCRIPT), originOf(AD_PIXEL_SCRIPT)],
  connect: [originOf(META_SDK_SCRIPT), originOf(AD_PIXEL_SCRIPT), "https://*.facebook.com"],
  frame: ["https://*.facebook.com"],
};

const counted = MEASUREMENT_ID ? ANALYTICS : { script: [], connect: [] };

/** Products, banners and chats show pictures from any site. */
const ANYWHERE = ["'self'", "data:", "blob:", "https:", IS_LOCAL ? "http:" : ""];

const DIRECTIVES: Record<string, string[]> = {
  "default-src": ["'self'"],
  // Every page has inline scripts and styles at its start.
  "script-src": [
    ...["'self'", "'unsafe-inline'"],
    ...[...PLATFORM.script, ...META.script, ...counted.script],
  ],
  "style-src": ["'self'", "'unsafe-inline'"],
  "img-src": ANYWHERE,
  "media-src": ANYWHERE,
  "connect-src": ["'self'", ...PLATFORM.connect, ...META.connect, ...counted.connect],
  "frame-src": [
    ...["'self'", "blob:", "https://www.youtube-nocookie.com"],
    ...[...PLATFORM.frame, ...META.frame],
  ],
  // iPhone photos are converted in a worker.
  "worker-src": ["'self'", "blob:"],
  "object-src": ["'none'"],
  "base-uri": ["'self'"],
  "form-action": ["'self'"],
  "frame-ancestors": ["'self'"],
};

/** The sources from which pages may load files, according to the current settings. */
export const CONTENT_SECURITY_POLICY = Object.entries(DIRECTIVES)
  .map(([name, sources]) => [name, ...new Set(sources.filter(Boolean))].join(" "))
  .join("; ");
