/*
 * Fills the place of the best sellers with a banner made only from the department's own name,
 * tagline, icon and color. `BestSellerSpotlight` chooses it once loading is over and there is no
 * slide to show. Its one link leads to the request page, as there is no product to open.
 */
import { Link } from "react-router";
import { departmentTint, type ShopDepartment } from "../../base/departments";
import { useLang } from "../../base/lang";
import { proxyPaths } from "../../base/paths";
import { buttonClass } from "../../widgets/button-class";

/** The header of a department without best sellers and examples. */
export function CategoryCampaign({
  department: { name, tagline, color, icon: Icon },
}: {
  /**
   * The color serves twice: in full for the line with the name, and as a tint for the background.
   */
  department: ShopDepartment;
}) {
  const { t, named } = useLang();
  return (
    <div
      className="flex flex-col items-start gap-3 rounded-card p-6 md:p-10"
      style={{ background: departmentTint(color) }}
    >
      <p className="flex items-center gap-2 font-semibold text-sm" style={{ color }}>
        <Icon size={24} aria-hidden="true" />
        {named(name)}
      </p>
      <h2 className="text-lg md:text-xl">{named(tagline)}</h2>
      <p className="max-w-xl text-muted text-sm">
        {t(
          "Nothing in Zem Shop stock here yet. Paste a Japanese product link and Zemora will buy it in Japan and deliver it to you.",
          "এখানে Zem Shop-এর স্টকে এখনো কিছু নেই। জাপানি শপের পণ্যের লিংক দিন, Zemora জাপানে কিনে আপনার কাছে পৌঁছে দেবে।",
        )}
      </p>
      <Link to={proxyPaths.request} className={buttonClass("proxy")}>
        {t("Get it from Japan", "জাপান থেকে আনুন")}
      </Link>
    </div>
  );
}
