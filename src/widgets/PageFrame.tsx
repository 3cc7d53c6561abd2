/*
 * Puts a page between a header, which has a link home and a language switch, and a footer. The
 * frame is at least as high as the window and the content grows to fill it, so the footer sits at
 * the bottom even on a short page.
 */
import type { ReactNode } from "react";
import { Link } from "react-router";
import { Wordmark } from "../app/Logo";
import { useLang } from "../app/lang";

/** What every customer page stands in: header, content, footer. */
export function PageFrame({ children }: { children: ReactNode }) {
  // The switch is labelled with the language it leads to: "English" while `bn` is true.
  const { bn, t, setBn } = useLang();
  return (
    <div className="flex min-h-dvh flex-col">
      <header className="border-b border-line">
        <div className="mx-auto flex h-16 max-w-content items-center justify-between px-4">
          <Link to="/" className="flex min-h-11 items-center">
            <Wordmark className="h-8" />
          </Link>
          <button
            type="button"
            onClick={() => setBn(!bn)}
            className="min-h-11 px-2 text-sm font-semibold text-muted hover:text-ink"
          >
            {bn ? "English" : "বাংলা"}
          </button>
        </div>
      </header>
      <main className="flex flex-1 flex-col">{children}</main>
      <footer className="border-t border-line px-4 py-6 text-center text-sm text-muted">
        {t("From Japan to Bangladesh", "জাপান থেকে বাংলাদেশে")}
      </footer>
    </div>
  );
}
