type Options = { eventName?: string; callbackId?: string };
type Plugin = Record<string, (options: never) => unknown>;
type Listener = { event: string; call: (data: unknown) => void };

/**
 * Simulates the phone app in tests: adds its bridge to the page, with these plug-ins. `emit`
 * triggers an event of the phone, `leave` returns to the browser.
 */
export function simulatePhoneApp(plugins: Record<string, Plugin>, platform = "android") {
  const listeners = new Map<string, Listener>();
  const page = globalThis as { Capacitor?: object; androidBridge?: object; phoneBridge?: object };
  // The plug-ins' code keeps the first bridge that it finds, for all test files of a process.
  page.phoneBridge = page.Capacitor ?? page.phoneBridge ?? {};

  const listen = (plugin: string, { eventName }: Options, call: Listener["call"]) => {
    const id = String(listeners.size + 1);
    listeners.set(id, { event: `${plugin} ${eventName}`, call });
    return id;
  };

  page.androidBridge = {};
  page.Capacitor = Object.assign(page.phoneBridge, {
    isNativePlatform: () => true,
    getPlatform: () => platform,
    isPluginAvailable: (name: string) => name in plugins,
    PluginHeaders: Object.entries(plugins).map(([name, plugin]) => ({
      name,
      methods: [
        ...Object.keys(plugin).map((method) => ({ name: method, rtype: "promise" })),
        { name: "addListener" },
        { name: "removeListener" },
      ],
    })),
    nativePromise: async (plugin: string, method: string, options: never) =>
      plugins[plugin]?.[method]?.(options),
    nativeCallback: (plugin: string, method: string, options: Options, call: Listener["call"]) =>
      method === "addListener"
        ? listen(plugin, options, call)
        : listeners.delete(options.callbackId ?? ""),
  });

  return {
    emit(plugin: string, event: string, data: unknown = {}) {
      for (const listener of [...listeners.values()]) {
        if (listener.event === `${plugin} ${event}`) listener.call(data);
      }
    },
    listenerCount: () => listeners.size,
    leave() {
      delete page.androidBridge;
      delete page.Capacitor;
    },
  };
}
