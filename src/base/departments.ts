/*
 * Holds the fixed list of shop departments and finds a department by slug or by name. Slugs are
 * computed from the names, so renaming a department also changes its address. Earlier names are
 * kept as aliases, which help the look-up by name but not the one by slug. An unknown slug gives
 * undefined, whereas an unknown name gives "Other".
 */
import {
  BookOpen,
  Camera,
  Car,
  Dumbbell,
  Headphones,
  Laptop,
  type LucideIcon,
  Luggage,
  Package,
  Refrigerator,
  Shirt,
  ShoppingBasket,
  Smartphone,
  Sofa,
  Sparkles,
  ToyBrick,
  Watch,
  Wrench,
} from "lucide-react";
import { categorySlug } from "./category-slug";
import { shopPaths } from "./paths";

export type ShopDepartment = {
  /**
   * Also the key in `CATEGORY_EXAMPLE_IDS`, so a new name has to be entered there too. The old one
   * belongs in `aliases`, or older products fall under "Other".
   */
  name: string;
  /**
   * Derived from the current name: "Bags, Wallets & Travel" becomes "bags-wallets-travel".
   */
  slug: string;
  icon: LucideIcon;
  color: string;
  tagline: string;
  /** Earlier names, which older products still have. */
  aliases: readonly string[];
};

/**
 * The earlier names come last as rest arguments, so a department without any simply ends with its
 * tagline and gets an empty list.
 */
const department = (
  name: string,
  icon: LucideIcon,
  color: string,
  tagline: string,
  ...aliases: string[]
): ShopDepartment => ({ name, slug: categorySlug(name), icon, color, tagline, aliases });

/**
 * Kept in a constant because the look-up by name returns it as the fallback and `presentCategory`
 * compares with it. It is also in the list, so its own slug can be found.
 */
const OTHER = department("Other", Package, "#59636E", "Everything else from Japan");

/** In the order of `DEPARTMENT_NAMES`. */
export const SHOP_DEPARTMENTS: readonly ShopDepartment[] = [
  department(
    "Mobile Phones & Tablets",
    Smartphone,
    "#2563EB",
    "Japanese-market iPhones, Android phones and tablets",
  ),
  department(
    "Computers & Laptops",
    Laptop,
    "#0E7490",
    "Laptops, desktops and accessories from Japan",
  ),
  department(
    "Cameras & Photography",
    Camera,
    "#B45309",
    "Cameras, lenses and film gear, checked in Japan",
    "Cameras & Lenses",
  ),
  department(
    "TV, Audio & Electronics Accessories",
    Headphones,
    "#1D4ED8",
    "Headphones, speakers and everyday electronics",
    "Audio & Electronics",
  ),
  department(
    "Home Appliances",
    Refrigerator,
    "#0F766E",
    "Rice cookers, kettles and Japanese home appliances",
  ),
  department("Home & Living", Sofa, "#A16207", "Kitchenware, tableware and home goods"),
  department("Fashion & Apparel", Shirt, "#DB2777", "Japanese fashion, shoes and accessories"),
  department(
    "Health & Beauty",
    Sparkles,
    "#E11D48",
    "Japanese skincare, sunscreen and beauty favourites",
    "Japanese Skincare & Beauty",
  ),
  department("Bags, Wallets & Travel", Luggage, "#92400E", "Backpacks, wallets and travel gear"),
  department("Watches & Jewelry", Watch, "#B45309", "Seiko, Casio, Citizen and more", "Watches"),
  department("Toys, Kids & Baby", ToyBrick, "#EA580C", "Toys, figures and baby essentials"),
  department(
    "Books, Stationery & Hobbies",
    BookOpen,
    "#15803D",
    "Pens, notebooks, books and hobby kits",
    "Gaming & Hobbies",
  ),
  department("Sports & Outdoor", Dumbbell, "#16A34A", "Sportswear, fishing and outdoor gear"),
  department(
    "Tools & Home Improvement",
    Wrench,
    "#475569",
    "Japanese tools and DIY",
    "Tools & Fishing",
  ),
  department(
    "Groceries & Food",
    ShoppingBasket,
    "#65A30D",
    "Japanese snacks, tea and pantry items",
  ),
  department("Automotive & Motorbike", Car, "#DC2626", "Car and motorbike parts and accessories"),
  OTHER,
];

/**
 * Compares exactly, including the case. The slug of an earlier name, such as "cameras-lenses",
 * finds nothing.
 */
export const departmentBySlug = (slug: string | undefined): ShopDepartment | undefined =>
  SHOP_DEPARTMENTS.find((department) => department.slug === slug);

/** Finds a department by its current or an earlier name; "Other" when there is none. */
export function departmentByName(text: string | null | undefined): ShopDepartment {
  // Null and undefined become an empty text, which matches no name and so ends at "Other".
  const wanted = (text ?? "").trim().toLowerCase();
  const isWanted = (name: string) => name.toLowerCase() === wanted;
  // Whole names must match: "  WATCHES " finds "Watches & Jewelry" through its alias "Watches",
  // but "Toys" doesn't find "Toys, Kids & Baby". The first match in the list wins, so an alias
  // must not repeat a name of another department.
  return SHOP_DEPARTMENTS.find(({ name, aliases }) => [name, ...aliases].some(isWanted)) ?? OTHER;
}

/** Converts a department's earlier name to its current one. Other texts stay as they are. */
export function presentCategory(category: string): string {
  const { name } = departmentByName(category);
  // "Other" can mean that nothing matched, so the given text is kept instead of being lost.
  // "Gaming & Hobbies" becomes "Books, Stationery & Hobbies", while "Garden" stays "Garden".
  return name === OTHER.name ? category : name;
}

/** Returns the path of a department or one of its subcategories. */
export const departmentPath = ({ slug }: ShopDepartment, subcategory?: string): string =>
  shopPaths.category(slug, categorySlug(subcategory));

/** Mixes a colour with white; `percent` is the share of the colour. */
export const departmentTint = (color: string, percent = 8): string =>
  `color-mix(in srgb, ${color} ${percent}%, white)`;

/** Example items that fill up a department with few products. */
export const CATEGORY_EXAMPLE_IDS: Readonly<Record<string, readonly string[]>> = {
  "Health & Beauty": ["s1", "s3", "s8", "p9"],
  "Bags, Wallets & Travel": ["s2", "p2", "p8"],
  "Books, Stationery & Hobbies": ["s4", "p7"],
  "Home & Living": ["s5", "s10", "p6"],
  "TV, Audio & Electronics Accessories": ["s6", "p5"],
  "Home Appliances": ["s7"],
  "Toys, Kids & Baby": ["s9"],
  "Fashion & Apparel": ["p1"],
  "Watches & Jewelry": ["p3", "p10"],
  "Cameras & Photography": ["p4"],
};
