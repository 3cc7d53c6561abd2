import { randomBytes } from "node:crypto";
import { type Sql, unreadableDataError } from "../data-folder";

export type Account = {
  uid: string;
  email: string;
  emailVerified: boolean;
  name: string;
  photoUrl: string;
  hasPassword: boolean;
  googleId: string | null;
  createdAt: number;
  /** Equals `createdAt` until the second sign-in. */
  lastSignInAt: number;
};

type ListedAccount = Pick<Account, "uid" | "email" | "name" | "createdAt">;

/** What the rest of the back end can know about accounts. */
export type AccountDirectory = {
  get: (uid: string) => ListedAccount | null;
  findByEmail: (email: string) => ListedAccount | null;
};

export type StoredAccount = Omit<Account, "hasPassword"> & {
  passwordHash: string | null;
  /** In seconds. Older tokens are invalid. */
  validSince: number;
};

/**
 * The message is one of the platform's error codes, which the SDK translates into its own errors.
 */
export class AccountError extends Error {}

export const newUid = (): string => randomBytes(21).toString("base64url").replace(/[-_]/g, "0");

const MAX_EMAIL_LENGTH = 254;

export function normalEmail(email: string): string {
  // The pattern is slow for very long texts, so check the length first.
  const isAddress = email.length <= MAX_EMAIL_LENGTH && /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email);
  if (!isAddress) throw new AccountError("INVALID_EMAIL");
  return email.toLowerCase();
}

/** An account without its secrets. */
export const publicAccount = ({
  passwordHash,
  validSince,
  ...account
}: StoredAccount): Account => ({
  ...account,
  hasPassword: passwordHash !== null,
});

export type AccountRecords = ReturnType<typeof createAccountRecords>;

export function createAccountRecords(sql: Sql, now: () => number) {
  sql.exec(`CREATE TABLE IF NOT EXISTS accounts
    (uid TEXT PRIMARY KEY, email TEXT NOT NULL UNIQUE, googleId TEXT UNIQUE, account TEXT NOT NULL)`);
  const insert = sql.prepare("INSERT INTO accounts VALUES (?1, ?2, ?3, ?4)");
  const update = sql.prepare(
    "UPDATE accounts SET email = ?2, googleId = ?3, account = ?4 WHERE uid = ?1",
  );
  const damaged = sql.prepare("SELECT email FROM accounts WHERE NOT json_valid(account)").get();
  if (damaged) {
    throw unreadableDataError(new Error(`the account of ${(damaged as { email: string }).email}`));
  }
  const parse = (row: unknown): StoredAccount => JSON.parse((row as { account: string }).account);

  function save(statement: typeof insert, account: StoredAccount): StoredAccount {
    statement.run(account.uid, account.email, account.googleId, JSON.stringify(account));
    return account;
  }

  function find(column: "uid" | "email" | "googleId", value: string): StoredAccount | null {
    const row = sql.prepare(`SELECT account FROM accounts WHERE ${column} = ?`).get(value);
    return row ? parse(row) : null;
  }

  return {
    find,

    all: () => sql.prepare("SELECT account FROM accounts ORDER BY rowid").all().map(parse),

    add(account: Partial<StoredAccount> & { email: string }): StoredAccount {
      if (find("email", account.email)) throw new AccountError("EMAIL_EXISTS");
      const createdAt = now();
      return save(insert, {
        uid: newUid(),
        emailVerified: false,
        name: "",
        photoUrl: "",
        passwordHash: null,
        googleId: null,
        validSince: 0,
        createdAt,
        lastSignInAt: createdAt,
        ...account,
      });
    },

    /** Reads the account again, so that changes made during a slow password check aren't lost. */
    change(uid: string, changes: Partial<StoredAccount>): StoredAccount {
      const account = find("uid", uid);
      if (!account) throw new AccountError("USER_NOT_FOUND");
      return save(update, { ...account, ...changes });
    },

    remove: (uid: string) => sql.prepare("DELETE FROM accounts WHERE uid = ?").run(uid),
  };
}
