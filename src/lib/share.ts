/** Opens Facebook's dialog to share an address. */
export const facebookShareLink = (address: string): string =>
  `https://www.facebook.com/sharer/sharer.php?u=${encodeURIComponent(address)}`;

/** True when the device has its own share dialog. */
export const hasShareSheet = (): boolean => "share" in navigator;

/** Closing the share dialog rejects, but is no error. */
export const openShareSheet = (content: ShareData): Promise<void> =>
  navigator.share(content).catch(() => {});
