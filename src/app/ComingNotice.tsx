/*
 * Shows a short notice in the visitor's language, with a private page head and one link that leads
 * on to a page elsewhere.
 */
import { Link, useLocation } from "react-router";
import { useLang } from "../base/lang";
import { PrivateHead } from "../base/PrivateHead";
import { shopPaths } from "../base/paths";
import { buttonClass } from "../widgets/button-class";

/** What stands in place of a page that is still to be built. */
export function ComingNotice() {
  const { t } = useLang();
  // On the home page a link back to home would lead nowhere new, so there it goes to the shop
  // instead.
  const isHome = useLocation().pathname === "/";
  return (
    <div className="m-auto max-w-md px-4 py-16 text-center">
      <PrivateHead title="Coming soon | Zemora" />
      <h1 className="text-xl">{t("This page is coming soon", "পেজটি শিগগিরই আসছে")}</h1>
      <p className="mt-3 text-muted">{t("We are still building it.", "পেজটির কাজ চলছে।")}</p>
      <Link to={isHome ? shopPaths.home : "/"} className={`mt-6 ${buttonClass()}`}>
        {isHome ? t("Go to Zem Shop", "Zem Shop-এ যান") : t("Back to home", "হোমে ফিরুন")}
      </Link>
    </div>
  );
}
