import type { PermissionLevel } from "../../../staff/rules";

export const LEVEL_COLORS: Record<PermissionLevel, { bg: string; color: string }> = {
  none: { bg: "#F3F4F6", color: "#4B5563" },
  view: { bg: "#FEF3C7", color: "#92400E" },
  manage: { bg: "#CCFBF1", color: "#115E59" },
};

export const PERMISSION_LEVELS = Object.keys(LEVEL_COLORS) as PermissionLevel[];
