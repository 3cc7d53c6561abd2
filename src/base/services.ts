/**
 * Lists the services once; `ServiceKind` is derived from the list.
 */
export const SERVICE_KINDS = ["shop", "proxy", "auction"] as const;

export type ServiceKind = (typeof SERVICE_KINDS)[number];
