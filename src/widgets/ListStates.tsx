import type { ReactNode } from "react";
import { useLang } from "../base/lang";
import type { Sentence } from "../lib/sentence";
import { buttonClass } from "./button-class";

/** A grey placeholder while content loads. Give it the size of the content. */
export function Skeleton({ className = "" }: { className?: string }) {
  return (
    <div
      aria-hidden="true"
      className={`animate-pulse rounded-card bg-image-surface ${className}`}
    />
  );
}

/** Tells screen readers that the page is loading. */
export function LoadingStatus({ en = "Loading…" }: { en?: string }) {
  const { t } = useLang();
  return (
    <p role="status" className="sr-only">
      {t(en, "লোড হচ্ছে…")}
    </p>
  );
}

type EmptyStateProps = {
  icon?: ReactNode;
  title: string;
  text?: string;
  /** Set this when it fills the whole page: its title becomes the page's heading. */
  isPage?: boolean;
  children?: ReactNode;
};

/** Says that a list is empty, and what to do next. */
export function EmptyState({ icon, title, text, isPage = false, children }: EmptyStateProps) {
  const Title = isPage ? "h1" : "p";
  return (
    <div className="flex flex-col items-center gap-2 px-4 py-12 text-center">
      {icon && <div className="mb-1 text-muted">{icon}</div>}
      <Title className={`font-bold font-display ${isPage ? "text-base" : ""}`}>{title}</Title>
      {text && <p className="max-w-sm text-sm text-muted">{text}</p>}
      {children && <div className="mt-3 flex flex-wrap justify-center gap-2">{children}</div>}
    </div>
  );
}

/** Says that a list could not be loaded. `onRetry` loads it again. */
export function FailedState({
  text,
  onRetry,
}: {
  text?: Sentence | undefined;
  onRetry?: () => void;
}) {
  const { t, say } = useLang();
  return (
    <div role="alert">
      <EmptyState
        title={text ? say(text) : t("We could not load this.", "এটি লোড করা যায়নি।")}
        text={t("Check your connection and try again.", "ইন্টারনেট সংযোগ দেখে আবার চেষ্টা করুন।")}
      >
        {onRetry && (
          <button type="button" onClick={onRetry} className={buttonClass("plain", "small")}>
            {t("Try again", "আবার চেষ্টা করুন")}
          </button>
        )}
      </EmptyState>
    </div>
  );
}
