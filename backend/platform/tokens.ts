/*
 * Signs and reads tokens of three base64url parts joined by dots: header, claims and an
 * HMAC-SHA256 signature of the first two. The key is kept in the database, so tokens remain
 * readable after a restart with the same data.
 */
import { createHmac, randomBytes, timingSafeEqual } from "node:crypto";
import type { Sql } from "../data-folder";

const encode = (value: unknown): string => Buffer.from(JSON.stringify(value)).toString("base64url");

/** The data folder's own key, created on first use. */
function signingKey(sql: Sql): Buffer {
  sql.exec("CREATE TABLE IF NOT EXISTS signingKey (id INTEGER PRIMARY KEY, key TEXT NOT NULL)");
  const newKey = randomBytes(32).toString("base64");
  // An existing row wins and the fresh key is dropped. Replacing it would invalidate every token
  // signed before.
  sql.prepare("INSERT OR IGNORE INTO signingKey VALUES (1, ?)").run(newKey);
  const { key } = sql.prepare("SELECT key FROM signingKey").get() as { key: string };
  return Buffer.from(key, "base64");
}

/**
 * Signs tokens, and reads only those that it signed. `Kinds` lists the types of token; one type
 * is never accepted as another.
 */
export function createTokens<Kinds>(sql: Sql) {
  const key = signingKey(sql);
  const signatureOf = (text: string) => createHmac("sha256", key).update(text).digest();
  const headerOf = (kind: keyof Kinds) => encode({ alg: "HS256", typ: kind });

  return {
    sign<Kind extends keyof Kinds>(kind: Kind, claims: Kinds[Kind]): string {
      const text = `${headerOf(kind)}.${encode(claims)}`;
      return `${text}.${signatureOf(text).toString("base64url")}`;
    },

    read<Kind extends keyof Kinds>(kind: Kind, token: string): Kinds[Kind] | null {
      const [header, payload = "", signature = ""] = token.split(".");
      const given = Buffer.from(signature, "base64url");
      const expected = signatureOf(`${header}.${payload}`);
      // `timingSafeEqual` throws for different lengths, so the length is compared first.
      const isOurs = given.length === expected.length && timingSafeEqual(given, expected);
      // All kinds share one key, so the signature alone can't tell them apart; the header does.
      if (!isOurs || header !== headerOf(kind)) return null;
      return JSON.parse(Buffer.from(payload, "base64url").toString());
    },
  };
}
