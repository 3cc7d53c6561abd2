/** What the phone app's shell puts into the page before anything of the site runs. */
type Bridge = {
  isNativePlatform?: () => boolean;
  isPluginAvailable?: (name: string) => boolean;
  /** "android", "ios" or "web". */
  getPlatform?: () => string;
};

const bridge = (): Bridge => (globalThis as { Capacitor?: Bridge }).Capacitor ?? {};

/** Whether the page runs inside the phone app. */
export const isNativeApp = (): boolean => bridge().isNativePlatform?.() ?? false;

export const isNativePluginAvailable = (name: string): boolean =>
  isNativeApp() && (bridge().isPluginAvailable?.(name) ?? false);

export const nativePlatform = (): string => bridge().getPlatform?.() ?? "web";
