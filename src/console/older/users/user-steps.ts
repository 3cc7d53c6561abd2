/*
 * Describes user actions as data: a label, an icon, the fields to change and perhaps a question.
 * Nothing is saved or asked here; whoever receives a step does both. The table takes its steps as
 * a ready list, while the drawer picks them one by one.
 */
import { Ban, CircleCheck, CirclePause, type LucideIcon, ShieldMinus, Undo2 } from "lucide-react";
import { counted } from "../../../lib/words";
import {
  BLOCKED,
  isBlocked,
  type OlderUser,
  UNBLOCKED,
  type UserChanges,
  withoutStrike,
} from "../../../older/user-account";

/** An action that changes several fields of a user. */
export type UserStep = {
  /**
   * Also serves as a React key, and the profile card compares it with "Remove Strike", so a new
   * wording has to be changed there too.
   */
  label: string;
  Icon: LucideIcon;
  changes: UserChanges;
  /** Asked before the action runs. */
  question?: string;
};

const nameOf = ({ fullName, email }: OlderUser): string => fullName || email || "this user";

/**
 * Null without strikes, so callers must skip it.
 */
export const removeStrike = (user: OlderUser): UserStep | null =>
  user.strikes > 0
    ? {
        label: "Remove Strike",
        Icon: ShieldMinus,
        changes: withoutStrike(user),
        question: `Remove 1 strike from ${nameOf(user)}? Current: ${counted(user.strikes, "strike")}`,
      }
    : null;

export const block = (user: OlderUser): UserStep => ({
  label: "Block",
  Icon: Ban,
  changes: BLOCKED,
  question: `Block ${nameOf(user)}?`,
});

export const unblock = (user: OlderUser): UserStep => ({
  label: "Unblock",
  Icon: Undo2,
  changes: UNBLOCKED,
  question: `Unblock ${nameOf(user)} and reset their strikes?`,
});

/**
 * Any status but "active" leads to Activate, so a banned or pending account is reopened in one
 * step, without a question.
 */
const suspendOrActivate = ({ status }: OlderUser): UserStep =>
  status === "active"
    ? { label: "Suspend", Icon: CirclePause, changes: { status: "suspended" } }
    : { label: "Activate", Icon: CircleCheck, changes: { status: "active" } };

/** Actions in a row of the list. */
export const rowSteps = (user: OlderUser): UserStep[] =>
  [
    removeStrike(user),
    isBlocked(user) ? unblock(user) : block(user),
    suspendOrActivate(user),
  ].filter((step) => step !== null);
