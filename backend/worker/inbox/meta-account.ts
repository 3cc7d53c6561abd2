import { createHmac, randomBytes, timingSafeEqual } from "node:crypto";
import { asText } from "../../../src/lib/records";
import type { Store } from "../../store";

/** Secrets shared with Meta. Browsers can't read them. */
const ACCOUNT = "secrets/meta";

export type MetaAccount = { appSecret: string; verifyToken: string };

const newKey = (): string => randomBytes(24).toString("hex");

/** The keys of the Meta app: from the settings, or generated for this server. */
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

/** Meta's signature for a delivery, from the header "X-Hub-Signature-256". */
export const signatureOf = (body: string, { appSecret }: MetaAccount): string =>
  `sha256=${createHmac("sha256", appSecret).update(body).digest("hex")}`;

export function isSameSignature(given: string, wanted: string): boolean {
  const [one, other] = [Buffer.from(given), Buffer.from(wanted)];
  return one.length === other.length && timingSafeEqual(one, other);
}
