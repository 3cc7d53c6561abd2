/*
 * Lists the choices of a service filter: "all" first, then a key and label for each service kind.
 */
import { SERVICE_KINDS, type ServiceKind } from "../../base/services";
import { SERVICE_BADGES } from "../../base/tokens";

export type ServiceChoice = ServiceKind | "all";

/** Service filters for lists of orders. */
export const SERVICE_CHOICES: readonly (readonly [ServiceChoice, string])[] = [
  ["all", "All services"],
  ...SERVICE_KINDS.map((kind) => [kind, SERVICE_BADGES[kind].label] as const),
];
