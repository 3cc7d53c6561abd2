/** The object that the phone app adds to the page before the site's code runs. */
type Bridge = {
  isNativePlatform?: () => boolean;
  isPluginAvailable?: (name: string) => boolean;
  /** "android", "ios" or "web". */
  getPlatform?: () => string;
};

const bridge = (): Bridge => (globalThis as { Capacitor?: Bridge }).Capacitor ?? {};

/** True when the page runs inside the phone app. */
export const isNativeApp = (): boolean => bridge().isNativePlatform?.() ?? false;

export const isNativePluginAvailable = (name: string): boolean =>
  isNativeApp() && (bridge().isPluginAvailable?.(name) ?? false);

export const nativePlatform = (): string => bridge().getPlatform?.() ?? "web";
