/**
 * The global scope of a service worker. TypeScript can't load these types together with those of
 * a page.
 */
type WorkerEvent = Event & { waitUntil: (work: Promise<unknown>) => void };
type NotificationEvent = WorkerEvent & { notification: Notification };

export type WindowClient = {
  url: string;
  focus: () => Promise<WindowClient>;
  /** Null when the page has left the site. */
  navigate: (url: string) => Promise<WindowClient | null>;
};

type WorkerScope = {
  location: Location;
  registration: ServiceWorkerRegistration;
  clients: {
    claim: () => Promise<void>;
    matchAll: (options: {
      type: "window";
      includeUncontrolled: boolean;
    }) => Promise<WindowClient[]>;
    openWindow: (url: string) => Promise<WindowClient | null>;
  };
  skipWaiting: () => Promise<void>;
  addEventListener(type: "install" | "activate", listener: (event: WorkerEvent) => void): void;
  addEventListener(type: "notificationclick", listener: (event: NotificationEvent) => void): void;
};

export const scope = globalThis as unknown as WorkerScope;
