/*
 * Opens the browser's install dialog from the stored offer, and tells iOS and Android devices
 * apart.
 */
import { type InstallOffer, installOffer } from "./install-offer";

export const canPromptInstall = (): boolean => installOffer.get() !== null;

export const subscribeInstallPrompt = installOffer.subscribe;

/** Opens the browser's install dialog. Returns true when the visitor accepted. */
export async function promptInstall(): Promise<boolean> {
  const offer = installOffer.get();
  if (!offer) return false;
  // Cleared before the dialog opens, because an offer works only once. A second call in the
  // meantime finds none and returns false.
  installOffer.set(null);
  return showInstallOffer(offer);
}

export async function showInstallOffer(offer: InstallOffer): Promise<boolean> {
  try {
    await offer.prompt();
    return (await offer.userChoice).outcome === "accepted";
  } catch {
    // A prompt that fails counts as not accepted, so callers get false and no exception.
    return false;
  }
}

export const isIos = (): boolean =>
  typeof navigator !== "undefined" &&
  (/iphone|ipad|ipod/i.test(navigator.userAgent) ||
    // An iPad that requests desktop pages.
    (navigator.platform === "MacIntel" && navigator.maxTouchPoints > 1));

/**
 * False where no `navigator` exists.
 */
export const isAndroid = (): boolean =>
  typeof navigator !== "undefined" && /android/i.test(navigator.userAgent);
