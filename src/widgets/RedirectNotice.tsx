import { useEffect } from "react";
import { useLang } from "../base/lang";
import { waitForConnection } from "../lib/connection";

type RedirectNoticeProps = {
  href: string;
  /** The name of the page that opens. */
  name: string;
};

/** Redirects to another host. The link is for browsers that block the redirect. */
export function RedirectNotice({ href, name }: RedirectNoticeProps) {
  const { t } = useLang();
  useEffect(() => {
    let isWanted = true;
    const move = () => isWanted && location.replace(href);
    // Without a connection, the browser would replace the site with its own error page.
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
