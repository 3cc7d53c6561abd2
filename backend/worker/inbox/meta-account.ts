import { createHmac, randomBytes, timingSafeEqual } from "node:crypto";
import { asText } from "../../../src/lib/records";
import type { Store } from "../../store";

/** What this server and Meta alone know; no browser reads it. */
const ACCOUNT = "secrets/meta";

export type MetaAccount = { appSecret: string; verifyToken: string };

const newKey = (): string => randomBytes(24).toString("hex");

/** The keys of the Meta app: those of the settings, or others made for this server. */
export function metaAccount(store: Store): MetaAccount {
  const { META_APP_SECRET: appSecret, META_VERIFY_TOKEN: verifyToken } = process.env;
  if (appSecret && verifyToken) return { appSecret, verifyToken };
  const stored = store.get(ACCOUNT);
  if (stored) {
    return { appSecret: asText(stored.appSecret), verifyToken: asText(stored.verifyToken) };
  }
  const made = { appSecret: newKey(), verifyToken: newKey() };
  store.write((batch) => batch.set(ACCOUNT, made));
  return made;
}

/** How Meta signs what it delivers, in the header "X-Hub-Signature-256". */
export const signatureOf = (body: string, { appSecret }: MetaAccount): string =>
  `sha256=${createHmac("sha256", appSecret).update(body).digest("hex")}`;

export function isSameSignature(given: string, wanted: string): boolean {
  const [one, other] = [Buffer.from(given), Buffer.from(wanted)];
  return one.length === other.length && timingSafeEqual(one, other);
}
