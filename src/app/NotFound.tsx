/*
 * Draws the "page not found" screen inside the site's usual frame, in the visitor's language and
 * colours, with links to the home page and the shop. Whatever address was asked for, `SeoHead` is
 * given the same canonical path, "/404", and `noindex`. Both ways out are router links, so
 * following them doesn't load the site anew.
 */
import { Link } from "react-router";
import { useLang } from "../base/lang";
import { SeoHead } from "../base/SeoHead";
import { useTheme } from "../base/theme";
import { useSuppressAmbientRobotsMeta } from "../base/use-suppress-ambient-robots-meta";
import { PageFrame } from "../frame/PageFrame";
import { buttonClass } from "../widgets/button-class";

/** The page for unknown addresses. */
export function NotFound() {
  useSuppressAmbientRobotsMeta();
  // The theme chooses the colours of the background and text, and with them the first button:
  // "plain" on the dark background, "action" on white. The second button looks the same in both.
  const { isDark } = useTheme();
  const { t } = useLang();
  return (
    <PageFrame>
      <SeoHead
        title="Page Not Found | Zemora"
        description="The page you’re looking for doesn’t exist. Return to Zemora to send items or shop from Japan to Bangladesh."
        canonical="/404"
        noindex
      />
      <div
        className={`flex min-h-[70dvh] flex-1 flex-col items-center justify-center px-4 py-16 text-center ${isDark ? "bg-ink text-white" : "bg-white text-ink"}`}
      >
        <p className="font-semibold text-sm tracking-widest opacity-70">
          {t("ERROR 404", "এরর 404")}
        </p>
        <h1 className="mt-3 text-xl sm:text-2xl">{t("Page not found", "পেজটি পাওয়া যায়নি")}</h1>
        <p className="mt-3 max-w-md opacity-80">
          {t(
            "The page you’re looking for doesn’t exist or has moved. Let’s get you back on track.",
            "পেজটি আর নেই, বা অন্য ঠিকানায় আছে। হোম থেকে আবার শুরু করুন।",
          )}
        </p>
        <div className="mt-8 flex flex-wrap justify-center gap-3">
          <Link to="/" className={buttonClass(isDark ? "plain" : "action")}>
            {t("Back to home", "হোমে ফিরুন")}
          </Link>
          <Link to="/shop" className={buttonClass("proxy")}>
            {t("Shop from Japan", "জাপান থেকে কিনুন")}
          </Link>
        </div>
      </div>
    </PageFrame>
  );
}
