import { StrictMode } from "react";
import { createRoot } from "react-dom/client";
import { BrowserRouter } from "react-router";
import { App } from "./app/App";
import { markAmbientHeadTags } from "./app/ambient-head-tags";
import { installPreloadGuard } from "./app/chunk-reload";
import { GlobalErrorBoundary } from "./app/GlobalErrorBoundary";
import { I18nProvider } from "./app/i18n";
import { listenForInstallPrompt } from "./app/install-prompt";
import { receiveCartLines } from "./app/japan-cart-hand-over";
import { LanguageProvider } from "./app/lang";
import { fetchPage } from "./app/routes/rows";
import { siteRoutes } from "./app/routes/tables";
import { ThemeProvider } from "./app/theme";
import "./app/fonts/fonts.css";
import "./app/styles.css";

installPreloadGuard();
markAmbientHeadTags();
listenForInstallPrompt();
receiveCartLines();

const site = (
  <StrictMode>
    <BrowserRouter>
      <ThemeProvider>
        <I18nProvider>
          <GlobalErrorBoundary>
            <LanguageProvider>
              <App />
            </LanguageProvider>
          </GlobalErrorBoundary>
        </I18nProvider>
      </ThemeProvider>
    </BrowserRouter>
  </StrictMode>
);

const root = createRoot(document.getElementById("root") as HTMLElement);
fetchPage(siteRoutes, location.pathname).finally(() => root.render(site));
