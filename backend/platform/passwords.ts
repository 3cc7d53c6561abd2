/*
 * Hashes passwords with scrypt and checks them, with limits on both guessing and load. `hash` and
 * `check` both derive keys through `derive`, which lets three run at a time and turns away a
 * client with too many waiting. Wrong passwords are counted per email address in a table, so the
 * count doesn't depend on who asks.
 */
import { randomBytes, type ScryptOptions, scrypt, timingSafeEqual } from "node:crypto";
import { promisify } from "node:util";
import { MINUTE_MS } from "../../src/lib/time";
import { clientAddress } from "../client-address";
import type { Sql } from "../data-folder";
import { FairQueue } from "../fair-queue";
import { AccountError, type StoredAccount } from "./account-records";

const MIN_LENGTH = 6;
const WRONG_ALLOWED = 5;
const WRONG_REMEMBERED_MS = 5 * MINUTE_MS;

/** The runtime's few threads also read the site's files, so one must stay free. */
const turns = new FairQueue(3);
const MAX_WAITING = 20;

const scryptKey = promisify<string, Buffer, number, ScryptOptions, Buffer>(scrypt);

async function derive(
  password: string,
  salt: Buffer,
  length: number,
  options: ScryptOptions,
): Promise<Buffer> {
  const client = clientAddress();
  if (client && turns.lengthFor(client) >= MAX_WAITING) {
    throw new AccountError("TOO_MANY_ATTEMPTS_TRY_LATER");
  }
  // The turn must end even if scrypt throws. Otherwise three failures would use up all turns and
  // every later call would wait forever.
  const endTurn = await turns.take();
  try {
    return await scryptKey(password, salt, length, options);
  } finally {
    endTurn();
  }
}

async function matches(password: string, hash: string): Promise<boolean> {
  const [cost, salt = "", key = ""] = hash.split(".");
  const expected = Buffer.from(key, "base64url");
  const options = { N: Number(cost) };
  // `timingSafeEqual` throws if the lengths differ, so the key is derived in the length of the
  // stored one.
  const actual = await derive(password, Buffer.from(salt, "base64url"), expected.length, options);
  return timingSafeEqual(actual, expected);
}

export function createPasswords(
  sql: Sql,
  { now, cost: usualCost }: { now: () => number; cost: number },
) {
  sql.exec("CREATE TABLE IF NOT EXISTS wrongPasswords (email TEXT NOT NULL, at INTEGER NOT NULL)");

  // Counts all rows of the address, so `check` must delete the expired ones first. If six guesses
  // arrive together and five prove wrong, the sixth is refused even if it is right.
  function refuseAfterWrongOnes(email: string): void {
    const recent = sql.prepare("SELECT at FROM wrongPasswords WHERE email = ?").all(email);
    if (recent.length >= WRONG_ALLOWED) throw new AccountError("TOO_MANY_ATTEMPTS_TRY_LATER");
  }

  const forgetWrongOnes = (email: string) =>
    sql.prepare("DELETE FROM wrongPasswords WHERE email = ?").run(email);

  return {
    forgetWrongOnes,

    /**
     * Returns "cost.salt.key". With the cost included, it can change later without locking anyone
     * out.
     */
    async hash(password: string, cost = usualCost): Promise<string> {
      if (password.length < MIN_LENGTH) {
        throw new AccountError(`WEAK_PASSWORD : Use at least ${MIN_LENGTH} characters.`);
      }
      const salt = randomBytes(16);
      const key = await derive(password, salt, 32, { N: cost });
      // Base64url contains no dots, so `matches` can split the text at them.
      return [cost, salt.toString("base64url"), key.toString("base64url")].join(".");
    },

    /** Refuses a wrong password. After too many wrong ones, it refuses all for some minutes. */
    async check(
      email: string,
      password: string,
      account: StoredAccount | null,
    ): Promise<StoredAccount> {
      sql.prepare("DELETE FROM wrongPasswords WHERE at < ?").run(now() - WRONG_REMEMBERED_MS);
      refuseAfterWrongOnes(email);
      const isRight = account?.passwordHash && (await matches(password, account.passwordHash));
      // Many guesses may have arrived at the same time.
      refuseAfterWrongOnes(email);
      if (!isRight) {
        // Only a wrong password adds a row. Attempts refused for their number add none, so they
        // don't prolong the wait.
        sql.prepare("INSERT INTO wrongPasswords VALUES (?, ?)").run(email, now());
        throw new AccountError("INVALID_LOGIN_CREDENTIALS");
      }
      forgetWrongOnes(email);
      return account;
    },
  };
}
