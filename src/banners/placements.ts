import type { ServiceKind } from "../base/services";

// The pages that can have banners. A page requests several placements, in order of preference.

export const HOME_BANNER_PLACEMENT = "home";

export const serviceBannerPlacement = (service: ServiceKind): string => `svc:${service}`;

export const categoryPlacement = (department: string): string => `cat:${department}`;

export const subcategoryPlacement = (department: string, subcategory: string): string =>
  `sub:${department}/${subcategory}`;

/** A subcategory shows its own banners, or else those of its department. */
export const categoryPlacements = (department: string, subcategory?: string): string[] => [
  ...(subcategory ? [subcategoryPlacement(department, subcategory)] : []),
  categoryPlacement(department),
];
