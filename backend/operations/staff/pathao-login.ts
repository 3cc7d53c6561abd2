/*
 * Keeps the courier's login in a single document, which a save replaces as a whole together with
 * an entry in the activity log. The status is read from the same document but leaves out all four
 * parts of the login, so a console learns only whether a login is there, its store, its mode and
 * its age.
 */
import { asText } from "../../../src/lib/records";
import { toMillis } from "../../../src/lib/time";
import type { PathaoLogin, SecretsStatus } from "../../../src/staff/operations";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import { logActivity } from "../../staff-activity";
import type { Store } from "../../store";
import type { OperationContext } from "../handlers";
import { requireMaster } from "../staff-call";

const SECRET = "secrets/pathao";

const MAX_LENGTH = 500;

export function pathaoStatus({ get }: Pick<Store, "get">): SecretsStatus["pathao"] {
  const secret = get(SECRET);
  return {
    set: secret !== null,
    storeId: asText(secret?.storeId),
    sandbox: secret?.sandbox === true,
    updatedAtMs: toMillis(secret?.updatedAt),
  };
}

/** Stores the login with which the server books deliveries. It can't be read back. */
export function adminSavePathao(sent: PathaoLogin, { caller, store, now }: OperationContext): void {
  requireMaster(caller);
  // The password keeps its outer spaces, because they can belong to it; the other texts lose what
  // was pasted around them.
  const login = {
    clientId: asText(sent.clientId).trim(),
    clientSecret: asText(sent.clientSecret).trim(),
    username: asText(sent.username).trim(),
    password: asText(sent.password),
  };
  // Kept apart from the login, so that the check for empty texts doesn't demand a store ID.
  const storeId = asText(sent.storeId).trim();
  if (Object.values(login).some((text) => !text))
    reject("invalid-argument", "Fill in the client ID, the secret, the e-mail and the password.");
  // Measured after trimming: 500 characters pass, 501 are refused.
  if ([...Object.values(login), storeId].some(({ length }) => length > MAX_LENGTH))
    reject("invalid-argument", "One of these texts is too long to be right.");

  store.write((batch) => {
    batch.set(SECRET, {
      ...login,
      storeId,
      sandbox: sent.sandbox === true,
      updatedAt: new Time(now),
    });
    logActivity(batch, caller, {
      action: "pricing.updated",
      entityType: "master_settings",
      entityId: "pathao",
      summary: "Master settings: new login for the Pathao courier",
      now,
    });
  });
}
