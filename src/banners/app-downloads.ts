import { useEffect, useState } from "react";
import { DOWNLOAD_ORIGIN, FIREBASE_WEB_CONFIG, setting } from "../platform/settings";
import { fileAddress } from "../platform/upload-file";

/**
 * The Android apps. `published` ones are offered before the storage has confirmed that their file
 * exists.
 */
const APPS = {
  customer: { file: "public/app.apk", published: true },
  seller: { file: "public/seller.apk", published: true },
  affiliate: { file: "public/affiliate.apk", published: false },
  wallet: { file: "public/wallet.apk", published: false },
};

export type AppKind = keyof typeof APPS;

/** The Android apps' store pages. Without one, only the APK file is offered. */
export const APP_STORE_URLS: Record<AppKind, string> = {
  customer: setting("APP_STORE_CUSTOMER"),
  seller: setting("APP_STORE_SELLER"),
  affiliate: setting("APP_STORE_AFFILIATE"),
  wallet: setting("APP_STORE_WALLET"),
};

export const APP_VERSION = "3.0.0";

const directUrl = (kind: AppKind): string =>
  `${DOWNLOAD_ORIGIN}/v0/b/${FIREBASE_WEB_CONFIG.storageBucket}/o/${encodeURIComponent(APPS[kind].file)}?alt=media`;

/** Returns the address of an app's APK file, and whether it can be offered. */
export function useAppDownload(kind: AppKind): { url: string; ready: boolean } {
  const [found, setFound] = useState<{ kind: AppKind; url: string } | null>(null);

  useEffect(() => {
    let current = true;
    fileAddress(APPS[kind].file).then(
      (url) => current && setFound({ kind, url }),
      () => {
        // Keep the direct address.
      },
    );
    return () => {
      current = false;
    };
  }, [kind]);

  return found?.kind === kind
    ? { url: found.url, ready: true }
    : { url: directUrl(kind), ready: APPS[kind].published };
}

export const useAppDownloadUrl = (kind: AppKind): string => useAppDownload(kind).url;
