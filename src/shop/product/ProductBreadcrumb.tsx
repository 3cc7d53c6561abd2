/*
 * Builds the trail of links from the shop's home through the department to the subcategory. The
 * product itself isn't a step.
 */
import { ChevronRight } from "lucide-react";
import { Link } from "react-router";
import { departmentByName, departmentPath } from "../../base/departments";
import { useLang } from "../../base/lang";
import { shopPaths } from "../../base/paths";
import type { ShopProduct } from "../shop-product";

export function ProductBreadcrumb({ product }: { product: ShopProduct }) {
  // The result is used without a check, so the lookup has to return a department for every
  // summary, including an empty one.
  const department = departmentByName(product.categorySummary);
  // A subcategory of nothing but spaces counts as none, and the trail ends at the department.
  const subcategory = product.subcategory.trim();
  const { t, named } = useLang();
  // The paths serve as React keys, so no two steps may share one.
  const steps = [
    { name: "Zem Shop", to: shopPaths.home },
    { name: department.name, to: departmentPath(department) },
    ...(subcategory ? [{ name: subcategory, to: departmentPath(department, subcategory) }] : []),
  ];
  return (
    <nav aria-label={t("Breadcrumb", "এই পেজ যেখানে আছে")}>
      <ol className="flex items-center overflow-x-auto whitespace-nowrap text-muted text-xs [scrollbar-width:none]">
        {steps.map(({ name, to }, at) => (
          <li key={to} className="flex items-center">
            {at > 0 && <ChevronRight size={14} aria-hidden="true" className="mx-1" />}
            <Link
              to={to}
              className="inline-flex min-h-9 items-center hover:text-ink hover:underline"
            >
              {named(name)}
            </Link>
          </li>
        ))}
      </ol>
    </nav>
  );
}
