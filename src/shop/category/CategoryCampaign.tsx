import { Link } from "react-router";
import { proxyPaths } from "../../base/paths";
import { buttonClass } from "../../widgets/button-class";
import { departmentTint, type ShopDepartment } from "../departments";

/** Stands at the top of a department that has nothing to show. */
export const CategoryCampaign = ({
  department: { name, tagline, color, icon: Icon },
}: {
  department: ShopDepartment;
}) => (
  <div
    className="flex flex-col items-start gap-3 rounded-card p-6 md:p-10"
    style={{ background: departmentTint(color) }}
  >
    <p className="flex items-center gap-2 font-semibold text-sm" style={{ color }}>
      <Icon size={24} aria-hidden="true" />
      {name}
    </p>
    <h2 className="text-lg md:text-xl">{tagline}</h2>
    <p className="max-w-xl text-muted text-sm">
      Nothing in Zem Shop stock here yet. Paste a Japanese product link and Zemora will buy it in
      Japan and deliver it to you.
    </p>
    <Link to={proxyPaths.request} className={buttonClass("proxy")}>
      Get it from Japan
    </Link>
  </div>
);
