/** True when the page runs as an installed web app. */
export const isStandaloneApp = (): boolean =>
  window.matchMedia?.("(display-mode: standalone)").matches ||
  (navigator as { standalone?: boolean }).standalone === true;
