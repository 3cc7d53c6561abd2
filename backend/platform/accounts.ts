/*
 * Joins the account records, passwords, sessions and letters, which share one database and one
 * clock, into the operations that the sign-in service and the server call. A sign-in finds or adds
 * an account, saves it and starts a session from the saved record. Hashing a password is slow and
 * lets other requests run, so the methods check tokens, letters and duplicates after it and then
 * write without waiting again. Listeners run directly after the change is saved.
 */
import { HOUR_MS } from "../../src/lib/time";
import type { Sql } from "../data-folder";
import type { Outbox } from "../outbox";
import { createClientRateLimit } from "../rate-limits";
import { createAccountLetters } from "./account-letters";
import {
  type Account,
  AccountError,
  createAccountRecords,
  newUid,
  normalEmail,
  publicAccount,
  type StoredAccount,
} from "./account-records";
import { createPasswords } from "./passwords";
import { createSessions, type Provider, type Session } from "./sessions";

export type GoogleProfile = { id: string; email: string; name?: string; photoUrl?: string };

type Listener = (account: Account) => void;

export type Accounts = ReturnType<typeof createAccounts>;

export function createAccounts(
  sql: Sql,
  {
    outbox,
    now = Date.now,
    passwordCost = 16_384,
  }: { outbox: Outbox; now?: () => number; passwordCost?: number },
) {
  const records = createAccountRecords(sql, now);
  const passwords = createPasswords(sql, { now, cost: passwordCost });
  const sessions = createSessions(sql, records, now);
  const letters = createAccountLetters(sql, { records, outbox, now });
  const onCreate: Listener[] = [];
  const onRename: Listener[] = [];
  // Listeners get the public form, without the password hash. They run within the request, so an
  // error in one reaches the caller although the account is already saved.
  const callAll = (listeners: Listener[], account: StoredAccount) => {
    for (const listener of listeners) listener(publicAccount(account));
  };

  // The hosted platform's limit.
  const countAccounts = createClientRateLimit(100, HOUR_MS, () => {
    throw new AccountError("TOO_MANY_ATTEMPTS_TRY_LATER");
  });

  function add(account: Parameters<typeof records.add>[0]): StoredAccount {
    // Counts before adding, so an attempt that then fails with `EMAIL_EXISTS` counts too.
    countAccounts(1);
    const added = records.add(account);
    callAll(onCreate, added);
    return added;
  }

  // Saves the changes and the sign-in time in one write, then starts the session from the result.
  // Changes from `sessions.ended()` must be saved before the new session starts, so that it isn't
  // ended with the older ones.
  function signIn(uid: string, provider: Provider, changes: Partial<StoredAccount> = {}): Session {
    return sessions.start(records.change(uid, { ...changes, lastSignInAt: now() }), provider);
  }

  return {
    readToken: sessions.readToken,
    refresh: sessions.refresh,
    sendLetter: letters.send,
    readLetter: letters.read,

    get(uid: string): Account | null {
      const account = records.find("uid", uid);
      return account && publicAccount(account);
    },

    findByEmail(email: string): Account | null {
      // Only converts to lower case. Unlike `normalEmail`, this doesn't throw for a malformed
      // address, which simply finds nothing.
      const account = records.find("email", email.toLowerCase());
      return account && publicAccount(account);
    },

    /** All accounts, oldest first. */
    list: (): Account[] => records.all().map(publicAccount),

    /** Calls the listener for each new account. */
    onCreate: (listener: Listener) => onCreate.push(listener),

    /** Calls the listener when an account changes its name. */
    onRename: (listener: Listener) => onRename.push(listener),

    /**
     * Creates an account from the server's own code. With `google`, the account chooser lists it.
     */
    async create({
      uid = newUid(),
      email: address,
      password,
      hashCost,
      name = "",
      photoUrl = "",
      google = false,
      emailVerified = google,
      createdAt = now(),
    }: {
      uid?: string;
      email: string;
      password?: string;
      /** Lower it only for passwords that are no secret. */
      hashCost?: number;
      /**
       * Listeners for new accounts see this name, whereas after `signUp` they see an empty one.
       */
      name?: string;
      emailVerified?: boolean;
      photoUrl?: string;
      /**
       * Also marks the address as verified unless `emailVerified` says otherwise. Defaults are
       * evaluated in order, so `google` must stay before `emailVerified` in the list above.
       */
      google?: boolean;
      /**
       * In milliseconds. Also becomes the time of the last sign-in.
       */
      createdAt?: number;
    }): Promise<Account> {
      const email = normalEmail(address);
      // Uses the converted address as the Google id, so that capitals don't lead to a second
      // identity.
      const googleId = google ? email : null;
      // Without a password, or with an empty one, the account has no hash and therefore no
      // password sign-in.
      const passwordHash = password ? await passwords.hash(password, hashCost) : null;
      return publicAccount(
        add({
          uid,
          email,
          passwordHash,
          name,
          emailVerified,
          photoUrl,
          googleId,
          createdAt,
          lastSignInAt: createdAt,
        }),
      );
    },

    async signUp(email: string, password: string): Promise<Session> {
      const address = normalEmail(email);
      // `add` looks for a duplicate only after this wait. If two people register the same address
      // at once, the second gets `EMAIL_EXISTS`.
      const passwordHash = await passwords.hash(password);
      return sessions.start(add({ email: address, passwordHash }), "password");
    },

    async signInWithPassword(email: string, password: string): Promise<Session> {
      const address = normalEmail(email);
      // The record may be outdated after this check, so only its `uid` is used and `signIn` reads
      // the account again.
      const account = await passwords.check(address, password, records.find("email", address));
      return signIn(account.uid, "password");
    },

    /**
     * Signs in with a Google identity: to its account, to the account with the same email
     * address, or to a new one.
     */
    signInWithGoogle(
      { id, email, name = "", photoUrl = "" }: GoogleProfile,
      { mayCreate = true } = {},
    ): Session & { isNewUser: boolean } {
      // The Google id comes first, so a person whose Google address has changed still reaches the
      // same account. Its stored address, name and photo stay as they are.
      const known = records.find("googleId", id);
      if (known) return { ...signIn(known.uid, "google.com"), isNewUser: false };

      const address = normalEmail(email);
      const account = records.find("email", address);
      if (!account) {
        // Confirming an identity must not create an account, so the caller can forbid it.
        if (!mayCreate) throw new AccountError("EMAIL_NOT_FOUND");
        const added = add({ email: address, emailVerified: true, name, photoUrl, googleId: id });
        return { ...sessions.start(added, "google.com"), isNewUser: true };
      }

      // The account's own name and photo win, and Google's only fill empty ones: "Rina" stays
      // "Rina", while an empty name becomes Google's.
      const linked = {
        googleId: id,
        name: account.name || name,
        photoUrl: account.photoUrl || photoUrl,
        emailVerified: true,
      };
      // An unverified address may have been registered by another person, so the password and
      // sessions end.
      const takenOver = account.emailVerified ? {} : { passwordHash: null, ...sessions.ended() };
      const session = signIn(account.uid, "google.com", { ...linked, ...takenOver });
      return { ...session, isNewUser: false };
    },

    /** Links a Google identity to the signed-in account. */
    linkGoogle(idToken: string, { id }: GoogleProfile): Session {
      const { uid } = sessions.holder(idToken);
      const holder = records.find("googleId", id);
      // Linking the same identity to the same account again is allowed and counts as a sign-in.
      if (holder && holder.uid !== uid) throw new AccountError("FEDERATED_USER_ID_ALREADY_LINKED");
      return signIn(uid, "google.com", { googleId: id });
    },

    whoIs: (idToken: string): Account => publicAccount(sessions.holder(idToken)),

    changeProfile(idToken: string, changes: { name?: string; photoUrl?: string }): Session {
      const changed = records.change(sessions.holder(idToken).uid, changes);
      // A change of the photo alone doesn't call these listeners.
      if (changes.name !== undefined) callAll(onRename, changed);
      // The ID token contains the name, so the client needs a new one after the change.
      return sessions.renew(idToken);
    },

    async changePassword(idToken: string, password: string): Promise<Session> {
      const passwordHash = await passwords.hash(password);
      // Checked after hashing, so that a session which ended during the wait can't set a password.
      const { uid } = sessions.recentHolder(idToken);
      // Ends the account's sessions everywhere and gives the caller a new one, so only this client
      // stays signed in.
      return signIn(uid, "password", { passwordHash, ...sessions.ended() });
    },

    remove(idToken: string): void {
      records.remove(sessions.recentHolder(idToken).uid);
    },

    /** Opening the letter proves that the person owns the address. */
    async resetPassword(code: string, password: string): Promise<void> {
      const passwordHash = await passwords.hash(password);
      // Read after hashing, so that a letter which became invalid during the wait is refused.
      const { sub } = letters.read(code, "PASSWORD_RESET");
      const change = { passwordHash, emailVerified: true, ...sessions.ended() };
      // Clears the failed attempts for this address. Otherwise someone who had guessed wrong too
      // often would be refused even with the new password.
      passwords.forgetWrongOnes(records.change(sub, change).email);
    },

    confirmEmail(code: string): void {
      // Names the expected purpose, since letters for new passwords have codes too.
      records.change(letters.read(code, "VERIFY_EMAIL").sub, { emailVerified: true });
    },
  };
}
