import { createStore } from "../lib/store";
import { isSellerHost } from "./app-links";

/** The browser's offer to install the site as an app. It can be shown once. */
export type InstallOffer = Event & {
  prompt: () => Promise<unknown>;
  userChoice: Promise<{ outcome: "accepted" | "dismissed" }>;
};

/** Only the seller centre holds the offer back, for a card of its own. */
const held = createStore<InstallOffer | null>(null);

export function listenForInstallPrompt(): void {
  if (!isSellerHost()) return;
  window.addEventListener("beforeinstallprompt", (event) => {
    event.preventDefault();
    held.set(event as InstallOffer);
  });
  window.addEventListener("appinstalled", () => held.set(null));
}

export const canPromptInstall = (): boolean => held.get() !== null;

export const subscribeInstallPrompt = held.subscribe;

/** Shows the browser's install dialog; answers whether the visitor accepted. */
export async function promptInstall(): Promise<boolean> {
  const offer = held.get();
  if (!offer) return false;
  held.set(null);
  return showInstallOffer(offer);
}

export async function showInstallOffer(offer: InstallOffer): Promise<boolean> {
  try {
    await offer.prompt();
    return (await offer.userChoice).outcome === "accepted";
  } catch {
    return false;
  }
}

export const isIos = (): boolean =>
  typeof navigator !== "undefined" &&
  (/iphone|ipad|ipod/i.test(navigator.userAgent) ||
    // An iPad that asks for desktop pages.
    (navigator.platform === "MacIntel" && navigator.maxTouchPoints > 1));

export const isAndroid = (): boolean =>
  typeof navigator !== "undefined" && /android/i.test(navigator.userAgent);
