/*
 * Draws the page around a checkout: a header with the logo and the number of items, the checkout
 * itself, and a short footer. It keeps no state and does no checks; the caller passes the count,
 * the link behind it and the content. The links that remain lead home, back to the items, and to
 * the pages for refunds and help.
 */
import { LockKeyhole } from "lucide-react";
import type { ReactNode } from "react";
import { Link } from "react-router";
import { Wordmark } from "../../base/Logo";
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { sitePaths } from "../../base/paths";
import { counted } from "../../lib/words";

type CheckoutFrameProps = {
  /** The number of items, and the page on which they can be changed. */
  pieces: number;
  /**
   * Used just for the link around the item count, so it has no effect while `pieces` is 0.
   */
  backTo: string;
  children: ReactNode;
};

/** Replaces the site's header and footer, so that no links distract from the checkout. */
export function CheckoutFrame({ pieces, backTo, children }: CheckoutFrameProps) {
  const { t } = useLang();
  // Shared by the two footer links. The minimum height gives the small text a tap area of 44
  // pixels at the default font size.
  const link = "inline-flex min-h-11 items-center hover:text-ink hover:underline";
  // The column is at least as high as the screen and `main` takes the spare room, which keeps the
  // footer at the bottom when the content is short. With no items the count is left out, so an
  // empty or still unknown cart doesn't show "(0 items)". On narrow screens the note with the lock
  // is hidden to leave room for the heading.
  return (
    <div className="flex min-h-dvh flex-col bg-alt">
      <PrivateHead
        title="Checkout — Zemora"
        description="Choose your address and payment and place your Zem Shop order."
      />
      <header className="border-line border-b bg-white">
        <div className="mx-auto flex h-16 max-w-content items-center gap-4 px-4 md:px-6">
          <Link
            to={sitePaths.home}
            aria-label={t("Zemora home", "Zemora হোম")}
            className="flex h-11 items-center rounded-card"
          >
            <Wordmark className="-ml-1 h-[27px] md:h-9" />
          </Link>
          <div className="flex flex-1 items-baseline justify-center gap-2">
            <h1 className="text-lg">{t("Checkout", "চেকআউট")}</h1>
            {pieces > 0 && (
              <Link to={backTo} className="whitespace-nowrap text-proxy-ink hover:underline">
                ({t(counted(pieces, "item"), `${pieces}টি পণ্য`)})
              </Link>
            )}
          </div>
          <span className="flex items-center gap-1.5 font-medium text-muted text-sm max-sm:hidden">
            <LockKeyhole size={16} aria-hidden="true" />
            {t("Secure checkout", "নিরাপদ চেকআউট")}
          </span>
        </div>
      </header>
      <main className="mx-auto w-full max-w-content grow px-4 py-4 md:px-6 md:py-6">
        {children}
      </main>
      <footer className="border-line border-t bg-white">
        <div className="mx-auto flex max-w-content flex-wrap items-center gap-x-6 px-4 py-2 text-muted text-sm md:px-6">
          <Link to={sitePaths.refundPolicy} className={link}>
            {t("Returns & refunds", "রিটার্ন ও রিফান্ড")}
          </Link>
          <Link to={sitePaths.contact} className={link}>
            {t("Help", "সাহায্য")}
          </Link>
          <span className="ml-auto">Zemora</span>
        </div>
      </footer>
    </div>
  );
}
