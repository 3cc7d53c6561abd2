import { useEffect } from "react";
import { useLang } from "../base/lang";
import { waitForConnection } from "../lib/connection";

type RedirectNoticeProps = {
  href: string;
  /** Of what is there. */
  name: string;
};

/** Moves the visitor to another host; the link is the way on when the browser holds the move back. */
export function RedirectNotice({ href, name }: RedirectNoticeProps) {
  const { t } = useLang();
  useEffect(() => {
    let isWanted = true;
    const move = () => isWanted && location.replace(href);
    // Without a connection the browser's own page would take the place of the site.
    if (navigator.onLine) move();
    else waitForConnection().then(move);
    return () => {
      isWanted = false;
    };
  }, [href]);
  return (
    <div
      role="status"
      className="mx-auto flex min-h-dvh max-w-content flex-col items-center justify-center gap-3 px-4 text-center"
    >
      <p className="font-semibold">{t(`Opening ${name}…`, `${name} খুলছে…`)}</p>
      <a href={href} className="inline-flex min-h-11 items-center px-3 text-accent underline">
        {t("Continue", "এগিয়ে যান")}
      </a>
    </div>
  );
}
