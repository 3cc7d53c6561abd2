import { useEffect } from "react";

/** Parts of the site that can be installed as separate apps. */
export const INSTALLABLE_APPS = {
  affiliate: { title: "Zem Affiliate", icon: "/apps/affiliate-180.png" },
  wallet: { title: "Zem Wallet", icon: "/apps/wallet-180.png" },
  team: { title: "Zemora Team", icon: "/apple-touch-icon.png" },
};

/** Changes an element of the page's head. Returns a function that restores it. */
function swap(
  tag: "link" | "meta",
  [naming, name]: [attribute: string, value: string],
  [attribute, value]: [attribute: string, value: string],
): () => void {
  const found = document.head.querySelector(`${tag}[${naming}="${name}"]`);
  if (found) {
    const before = found.getAttribute(attribute);
    found.setAttribute(attribute, value);
    return () => {
      if (before === null) found.removeAttribute(attribute);
      else found.setAttribute(attribute, before);
    };
  }
  const added = document.createElement(tag);
  added.setAttribute(naming, name);
  added.setAttribute(attribute, value);
  document.head.append(added);
  return () => added.remove();
}

/**
 * While the calling component is mounted, installing the page installs the affiliate, wallet or
 * team app.
 */
export function useAppManifest(kind: keyof typeof INSTALLABLE_APPS): void {
  useEffect(() => {
    const swaps = [
      swap("link", ["rel", "manifest"], ["href", `/${kind}.webmanifest`]),
      swap("link", ["rel", "apple-touch-icon"], ["href", INSTALLABLE_APPS[kind].icon]),
      swap(
        "meta",
        ["name", "apple-mobile-web-app-title"],
        ["content", INSTALLABLE_APPS[kind].title],
      ),
    ];
    return () => {
      for (const undo of swaps) undo();
    };
  }, [kind]);
}
