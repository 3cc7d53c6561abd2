import { Component, type ErrorInfo, type ReactNode, startTransition } from "react";
import { useI18n } from "../base/i18n";
import { buttonClass } from "../widgets/button-class";
import { isChunkLoadError, reloadAfterChunkError } from "./chunk-reload";

function ErrorScreen({ onRetry }: { onRetry: () => void }) {
  const { t } = useI18n({ light: true });
  return (
    <main className="flex min-h-dvh flex-col items-center justify-center gap-4 bg-cream px-6 text-center">
      <p aria-hidden="true" className="text-2xl">
        ⚠️
      </p>
      <h1 className="text-lg text-text-dark">{t("common.error")}</h1>
      <p className="text-text-muted">
        An unexpected error occurred. Please try refreshing the page.
      </p>
      <div className="flex flex-wrap justify-center gap-3">
        <button type="button" onClick={() => location.assign("/")} className={buttonClass("plain")}>
          {t("common.goHome")}
        </button>
        <button type="button" onClick={onRetry} className={buttonClass()}>
          {t("common.retry")}
        </button>
      </div>
    </main>
  );
}

type Props = { children: ReactNode };

/** Shows the error screen in place of a page that failed to draw. */
export class GlobalErrorBoundary extends Component<Props, { failure: { error: unknown } | null }> {
  override state = { failure: null as { error: unknown } | null };

  static getDerivedStateFromError(error: unknown) {
    return { failure: { error } };
  }

  override componentDidCatch(thrown: unknown, { componentStack }: ErrorInfo) {
    if (isChunkLoadError(thrown) && reloadAfterChunkError()) return;
    const error = thrown instanceof Error ? thrown : new Error(String(thrown));
    console.error(
      `[GlobalErrorBoundary] Crash: ${error.message}\nStack: ${error.stack}\nComponent: ${componentStack}`,
    );
  }

  override componentDidMount() {
    window.addEventListener("popstate", this.leave);
  }

  override componentWillUnmount() {
    window.removeEventListener("popstate", this.leave);
  }

  /** Going back leads away from the page that failed. */
  private leave = () => startTransition(() => this.setState({ failure: null }));

  private retry = () => {
    // A module that failed to load stays failed for the life of the page.
    if (isChunkLoadError(this.state.failure?.error)) location.reload();
    else this.setState({ failure: null });
  };

  override render() {
    return this.state.failure ? <ErrorScreen onRetry={this.retry} /> : this.props.children;
  }
}
