/** Opens Facebook with an address that its visitor can post there. */
export const facebookShareLink = (address: string): string =>
  `https://www.facebook.com/sharer/sharer.php?u=${encodeURIComponent(address)}`;

/** Whether the device has a dialog of its own that hands things to its apps. */
export const hasShareSheet = (): boolean => "share" in navigator;

/** Somebody who closes that dialog has only changed their mind. */
export const openShareSheet = (content: ShareData): Promise<void> =>
  navigator.share(content).catch(() => {});
