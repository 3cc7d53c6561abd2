type Reply = (answers: Record<string, boolean>[]) => void;

const frame = {
  restyle: async () => {},
  ping: async () => {},

  /** The account chooser's window posts the chosen account to this page. */
  register(type: string, handler: (message: unknown) => void) {
    addEventListener("message", ({ data }) => {
      if (data?.type === type) handler(data);
    });
  },

  send(type: string, _message: unknown, reply: Reply) {
    queueMicrotask(() => {
      try {
        reply([{ [type]: true }]);
      } catch {
        // The SDK's reply throws even after a successful sign-in.
      }
    });
  },
};

/**
 * Replaces the script that the SDK would load from Google for its sign-in window. Call it only
 * with the local back end, before the first Google sign-in.
 */
export function installLocalGoogle(): void {
  const open = (_options: unknown, ready: (opened: typeof frame) => unknown) => ready(frame);
  const iframes = { Iframe: true, getContext: () => ({ open }) };
  Object.assign(window, { gapi: { iframes } });
}
