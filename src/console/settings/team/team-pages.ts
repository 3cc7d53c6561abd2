import type { PermissionSection } from "../../../staff/rules";

/** Two pages manage the same team, with partly different texts. */
export type TeamPage = {
  /** Shows icons instead of words on some buttons. */
  hasIcons: boolean;
  /** The section to highlight in each role, for a page about one section. */
  focus: PermissionSection | null;
  roleExample: string;
  blankStart: string;
  seeded: (preset: string) => string;
  roleUpdated: (name: string) => string;
  askToDeleteRole: (name: string) => string;
  askToRemove: (email: string) => string;
};

export const TEAM_PAGE: TeamPage = {
  hasIcons: true,
  focus: null,
  roleExample: "e.g. Order Manager",
  blankStart: "Every section starts at “none” — set each one yourself.",
  seeded: (preset) =>
    `Seeded from the “${preset}” template — edit any toggle or the name before creating.`,
  roleUpdated: (name) =>
    `Role "${name}" updated — all members with this role now have the new permissions.`,
  askToDeleteRole: (name) => `Delete role "${name}"?`,
  askToRemove: (email) => `Remove ${email} as admin?`,
};

export const ACCESS_PAGE: TeamPage = {
  hasIcons: false,
  focus: "marketplace",
  roleExample: "e.g. Marketplace Manager",
  blankStart: 'Every section starts at "none" — set each one yourself.',
  seeded: (preset) =>
    `Seeded from the "${preset}" template — edit any toggle or the name before creating.`,
  roleUpdated: (name) =>
    `Role "${name}" updated — every member with this role now has the new permissions.`,
  askToDeleteRole: (name) => `Delete role "${name}"? This cannot be undone.`,
  askToRemove: (email) => `Remove ${email} as admin? This cannot be undone.`,
};
