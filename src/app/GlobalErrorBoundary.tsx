/*
 * Catches errors thrown while the page below it renders and puts an error screen in its place.
 * React first calls `getDerivedStateFromError`, which stores the failure and so switches `render`
 * to the screen, and then `componentDidCatch`, which reloads the site for a missing module or logs
 * the crash. The failure is cleared by the retry button or by a move through the browser's
 * history, and the children are then drawn afresh.
 */
import { Component, type ErrorInfo, type ReactNode, startTransition } from "react";
import { useLang } from "../base/lang";
import { buttonClass } from "../widgets/button-class";
import { isChunkLoadError, reloadAfterChunkError } from "./chunk-reload";

function ErrorScreen({ onRetry }: { onRetry: () => void }) {
  const { t } = useLang();
  return (
    <main
      lang={t("en", "bn", "ja")}
      className="flex min-h-dvh flex-col items-center justify-center gap-4 bg-cream px-6 text-center"
    >
      <p aria-hidden="true" className="text-2xl">
        ⚠️
      </p>
      <h1 className="text-lg text-text-dark">
        {t("Something went wrong", "কিছু ভুল হয়েছে", "エラーが発生しました")}
      </h1>
      <p className="text-text-muted">
        {t(
          "An unexpected error occurred. Please try refreshing the page.",
          "দুঃখিত, হঠাৎ একটা সমস্যা হয়েছে। পেজটি রিফ্রেশ করে দেখুন।",
          "予期しないエラーが発生しました。ページを再読み込みしてください。",
        )}
      </p>
      <div className="flex flex-wrap justify-center gap-3">
        <button type="button" onClick={() => location.assign("/")} className={buttonClass("plain")}>
          {t("Go Home", "হোমে যান", "ホームへ")}
        </button>
        <button type="button" onClick={onRetry} className={buttonClass()}>
          {t("Try Again", "আবার চেষ্টা করুন", "もう一度")}
        </button>
      </div>
    </main>
  );
}

type Props = { children: ReactNode };

/** Shows an error screen instead of a page that failed to render. */
export class GlobalErrorBoundary extends Component<Props, { failure: { error: unknown } | null }> {
  /**
   * The error is wrapped in an object because code can throw `null` or `undefined`, which would
   * otherwise look like no failure.
   */
  override state = { failure: null as { error: unknown } | null };

  static getDerivedStateFromError(error: unknown) {
    return { failure: { error } };
  }

  override componentDidCatch(thrown: unknown, { componentStack }: ErrorInfo) {
    // When a reload has begun, nothing is logged. If it is refused, the crash is logged like any
    // other and the error screen stays.
    if (isChunkLoadError(thrown) && reloadAfterChunkError()) return;
    const error = thrown instanceof Error ? thrown : new Error(String(thrown));
    console.error(
      `[GlobalErrorBoundary] Crash: ${error.message}\nStack: ${error.stack}\nComponent: ${componentStack}`,
    );
  }

  override componentDidMount() {
    // `leave` is an arrow function kept in a field, so the same function is added here and removed
    // on unmounting.
    window.addEventListener("popstate", this.leave);
  }

  override componentWillUnmount() {
    window.removeEventListener("popstate", this.leave);
  }

  /** Going back leaves the failed page, so the error screen closes. */
  private leave = () => startTransition(() => this.setState({ failure: null }));

  /**
   * If the children throw again after the state is cleared, React catches that too and the error
   * screen returns.
   */
  private retry = () => {
    // A module that failed to load can't be loaded again without reloading the page.
    if (isChunkLoadError(this.state.failure?.error)) location.reload();
    else this.setState({ failure: null });
  };

  override render() {
    return this.state.failure ? <ErrorScreen onRetry={this.retry} /> : this.props.children;
  }
}
