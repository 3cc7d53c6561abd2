import { IS_LOCAL, META_SDK_SCRIPT } from "./settings";

type LoginAnswer = { authResponse?: { code?: string } | null };

export type MetaSdk = {
  init: (options: object) => void;
  login: (answer: (answer: LoginAnswer) => void, options: object) => void;
};

type MetaPage = { FB?: MetaSdk; fbAsyncInit?: () => void };

let loading: Promise<MetaSdk> | null = null;

/** Loads Meta's web SDK once per page. After a failure the next call tries again. */
export function loadMetaSdk(appId: string): Promise<MetaSdk> {
  loading ??= start(appId).catch((error) => {
    loading = null;
    throw error;
  });
  return loading;
}

async function start(appId: string): Promise<MetaSdk> {
  if (IS_LOCAL) return (await import("./local-meta")).localMeta;
  return new Promise((resolve, reject) => {
    const page = window as MetaPage;
    // Meta's script calls this when it is ready.
    page.fbAsyncInit = () => {
      const { FB } = page;
      FB?.init({ appId, autoLogAppEvents: true, xfbml: false, version: "v26.0" });
      if (FB) resolve(FB);
    };
    const script = document.createElement("script");
    Object.assign(script, {
      src: META_SDK_SCRIPT,
      async: true,
      defer: true,
      crossOrigin: "anonymous",
    });
    script.onerror = () => {
      script.remove();
      reject(new Error("Could not load Facebook login. Check your connection or ad blocker."));
    };
    document.head.append(script);
  });
}

/** Checks that a posted message came from a window of Meta. */
export function isFromMeta(origin: string): boolean {
  const host = URL.canParse(origin) ? new URL(origin).hostname : "";
  return host === "facebook.com" || host.endsWith(".facebook.com");
}
