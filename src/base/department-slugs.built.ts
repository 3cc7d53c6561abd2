import { SHOP_DEPARTMENTS } from "./departments";

/** Names and slugs alone: pages that list products need no department's picture. */
export const DEPARTMENT_NAMES: Record<string, string> = Object.fromEntries(
  SHOP_DEPARTMENTS.map(({ slug, name }) => [slug, name]),
);

/** By every name that a department has had, in small letters. */
export const DEPARTMENT_SLUGS: Record<string, string> = Object.fromEntries(
  SHOP_DEPARTMENTS.flatMap(({ slug, name, aliases }) =>
    [name, ...aliases].map((known) => [known.toLowerCase(), slug]),
  ),
);
