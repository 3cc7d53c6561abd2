import { createStore } from "../lib/store";
import { isSellerHost } from "./app-links";

/** The browser's event that offers to install the site as an app. It can be used only once. */
export type InstallOffer = Event & {
  prompt: () => Promise<unknown>;
  userChoice: Promise<{ outcome: "accepted" | "dismissed" }>;
};

/** Only the seller centre keeps the event, to show its own install card. */
export const installOffer = createStore<InstallOffer | null>(null);

export function listenForInstallPrompt(): void {
  if (!isSellerHost()) return;
  window.addEventListener("beforeinstallprompt", (event) => {
    event.preventDefault();
    installOffer.set(event as InstallOffer);
  });
  window.addEventListener("appinstalled", () => installOffer.set(null));
}
