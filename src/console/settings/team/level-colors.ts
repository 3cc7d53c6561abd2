/*
 * Gives each permission level its pill colours and derives the list of levels from them.
 */
import { AMBER, GREY, TEAL } from "../../../staff/kit/pill-colors";
import type { PermissionLevel } from "../../../staff/rules";

export const LEVEL_COLORS: Record<PermissionLevel, { bg: string; color: string }> = {
  none: GREY,
  view: AMBER,
  manage: TEAL,
};

/**
 * Follows the order of the keys above: none, view, manage.
 */
export const PERMISSION_LEVELS = Object.keys(LEVEL_COLORS) as PermissionLevel[];
