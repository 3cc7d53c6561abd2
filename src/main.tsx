/*
 * Starts the app in the browser: set-up calls run first, then the page's code, the session and the
 * names are awaited together, and only then does React render. The import on this line stays at
 * the top because modules run in the order of their imports, so it takes effect before React and
 * the app load.
 */
import "./lib/older-browsers";
import { StrictMode, startTransition } from "react";
import { createRoot } from "react-dom/client";
import { BrowserRouter } from "react-router";
import { App } from "./app/App";
import { installPreloadGuard } from "./app/chunk-reload";
import { GlobalErrorBoundary } from "./app/GlobalErrorBoundary";
import { receiveHostTransfer } from "./app/host-transfer";
import { retryPictures } from "./app/retry-pictures";
import { fetchPage } from "./app/routes/rows";
import { siteRoutes } from "./app/routes/tables";
import { markAmbientHeadTags } from "./base/ambient-head-tags";
import { nameFirstEntry } from "./base/entry-key";
import { listenForInstallPrompt } from "./base/install-offer";
import { fetchNames, LanguageProvider } from "./base/lang";
import { ThemeProvider } from "./base/theme";
import { ignoreDoubleTapsEverywhere } from "./lib/ignore-double-taps";
import { surviveTranslation } from "./lib/translated-pages";
import { waitForSession } from "./platform/session";
import "./base/fonts/fonts.css";
import "./base/styles.css";

installPreloadGuard();
ignoreDoubleTapsEverywhere();
markAmbientHeadTags();
listenForInstallPrompt();
receiveHostTransfer();
nameFirstEntry();
retryPictures();
// Has to patch `Node.prototype` before React first changes the page.
surviveTranslation();

/**
 * `GlobalErrorBoundary` sits inside the router, theme and language, so what it renders can use
 * their contexts. Errors thrown by those outer components don't reach it.
 */
const site = (
  <StrictMode>
    <BrowserRouter>
      <ThemeProvider>
        <LanguageProvider>
          <GlobalErrorBoundary>
            <App />
          </GlobalErrorBoundary>
        </LanguageProvider>
      </ThemeProvider>
    </BrowserRouter>
  </StrictMode>
);

const root = createRoot(document.getElementById("root") as HTMLElement);
// `finally` renders after a failure too. `Promise.all` rejects at the first one, so the page then
// appears without waiting for the others.
Promise.all([fetchPage(siteRoutes, location.pathname), waitForSession(), fetchNames()]).finally(
  () => {
    // In small steps: the phone goes on answering fingers while the whole page is being made.
    startTransition(() => root.render(site));
  },
);
