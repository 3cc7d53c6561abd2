/*
 * Renders a link to the customer's list of requests that looks like a plain button, labelled in
 * the current language.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { accountPaths } from "../../base/paths";
import { buttonClass } from "../../widgets/button-class";

export function BackToRequests() {
  const { t } = useLang();
  return (
    <Link to={accountPaths.quotes} className={buttonClass("plain")}>
      {t("Back to Proxy Requests", "সব রিকোয়েস্ট দেখুন")}
    </Link>
  );
}
