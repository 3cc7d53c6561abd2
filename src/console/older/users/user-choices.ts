/*
 * Supplies the value and label pairs for the user selects, and a colour for each value. Statuses
 * and trust levels share one colour table, so a word has the same colour wherever it appears.
 */
import { AMBER, BLUE, GREEN, GREY, RED } from "../../../staff/kit/pill-colors";

type Choices = readonly (readonly [value: string, label: string])[];

/**
 * The table shows the first entry when a user has no role.
 */
export const ROLES: Choices = [
  ["user", "USER"],
  ["life", "LIFE"],
  ["support-admin", "SUPPORT"],
  ["admin", "ADMIN"],
  ["super-admin", "SUPER ADMIN"],
];

const inCapitals = (...values: string[]): Choices =>
  values.map((value) => [value, value.toUpperCase()] as const);

export const TRUST_LEVELS = inCapitals(
  ...["new", "trusted", "verified", "flagged", "warning", "blocked"],
);
/**
 * Order matters: the profile card offers the first three, which keeps "pending" out of its radio
 * group.
 */
export const STATUSES = inCapitals("active", "suspended", "banned", "pending");

/** Older records can hold values that are no longer in the list. */
export const withStoredChoice = (choices: Choices, stored: string): Choices =>
  choices.some(([value]) => value === stored)
    ? choices
    : [...choices, [stored, stored.toUpperCase()]];

const TONES: Record<string, typeof GREY> = {
  active: GREEN,
  trusted: GREEN,
  verified: GREEN,
  suspended: AMBER,
  pending: AMBER,
  warning: AMBER,
  banned: RED,
  flagged: RED,
  blocked: RED,
  new: BLUE,
};

/**
 * Roles and unknown older words have no entry, so they come out grey.
 */
export const toneOf = (word: string): typeof GREY => TONES[word] ?? GREY;
