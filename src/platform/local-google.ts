type Reply = (answers: Record<string, boolean>[]) => void;

const frame = {
  restyle: async () => {},
  ping: async () => {},

  /** The account chooser's window posts what was chosen to this page. */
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
        // The SDK's reply throws even after success.
      }
    });
  },
};

/**
 * Takes the place of the script that the SDK would load from Google before it opens the sign-in
 * window. Only for pages on the local back end, and before the first Google sign-in.
 */
export function installLocalGoogle(): void {
  const open = (_options: unknown, ready: (opened: typeof frame) => unknown) => ready(frame);
  const iframes = { Iframe: true, getContext: () => ({ open }) };
  Object.assign(window, { gapi: { iframes } });
}
