import { ChevronRight } from "lucide-react";
import { Link } from "react-router";
import { categorySlug } from "../category-tree";
import { departmentByName, departmentPath } from "../departments";
import type { ShopProduct } from "../shop-product";

/** The way from the shop down to the product. */
export function ProductBreadcrumb({ product }: { product: ShopProduct }) {
  const department = departmentByName(product.categorySummary);
  const path = departmentPath(department);
  const subcategory = product.subcategory.trim();
  const steps = [
    { name: "Zem Shop", to: "/devivor" },
    { name: department.name, to: path },
    ...(subcategory ? [{ name: subcategory, to: `${path}/${categorySlug(subcategory)}` }] : []),
  ];
  return (
    <nav aria-label="Breadcrumb">
      <ol className="flex items-center overflow-x-auto whitespace-nowrap text-muted text-xs [scrollbar-width:none]">
        {steps.map(({ name, to }, at) => (
          <li key={to} className="flex items-center">
            {at > 0 && <ChevronRight size={14} aria-hidden="true" className="mx-1" />}
            <Link
              to={to}
              className="inline-flex min-h-9 items-center hover:text-ink hover:underline"
            >
              {name}
            </Link>
          </li>
        ))}
      </ol>
    </nav>
  );
}
