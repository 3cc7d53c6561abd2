/*
 * Issues the tokens of a sign-in and finds the account that belongs to a token. `issue` signs a
 * short-lived ID token and a refresh token together, for new sign-ins and for existing ones that
 * continue. Sessions aren't stored here: one ends when its account disappears or when the
 * account's `validSince` passes the token's time of issue. `holderOf` checks both for ID and
 * refresh tokens, while `readToken` works from the claims alone.
 */
import type { Caller } from "../caller";
import type { Sql } from "../data-folder";
import { AccountError, type AccountRecords, type StoredAccount } from "./account-records";
import { createTokens } from "./tokens";

export type Provider = "password" | "google.com";

/** The sign-in data that the SDK stores. */
export type Session = {
  idToken: string;
  refreshToken: string;
  expiresIn: string;
  localId: string;
  email: string;
};

/** Field names follow the platform. All times are in seconds. */
type IdClaims = {
  iss: string;
  aud: string;
  auth_time: number;
  user_id: string;
  sub: string;
  iat: number;
  exp: number;
  email: string;
  email_verified: boolean;
  name?: string;
  picture?: string;
  firebase: { identities: Record<string, string[]>; sign_in_provider: Provider };
};

type RefreshClaims = { sub: string; iat: number; auth_time: number; provider: Provider };

const LIFE_SECONDS = 3600;
const RECENT_SECONDS = 300;

export function createSessions(sql: Sql, records: AccountRecords, now: () => number) {
  const tokens = createTokens<{ JWT: IdClaims; refresh: RefreshClaims }>(sql);
  const seconds = () => Math.floor(now() / 1000);

  // Returns null for an unreadable token as well as an expired one. A token is already expired in
  // the second of its `exp`.
  function readIdToken(token: string): IdClaims | null {
    const claims = tokens.read("JWT", token);
    return claims && claims.exp > seconds() ? claims : null;
  }

  /** Finds the account of a token, unless its session has ended. */
  function holderOf<Claims extends { sub: string; iat: number }>(claims: Claims | null) {
    // A null claim, a missing account and an ended session all lead to the same error.
    const account = claims && records.find("uid", claims.sub);
    if (!account || claims.iat < account.validSince) throw new AccountError("TOKEN_EXPIRED");
    return { account, claims };
  }

  /** Pass `signedInAt` (in seconds) when an existing session gets new tokens. */
  function issue(account: StoredAccount, provider: Provider, signedInAt?: number): Session {
    const { uid, email, emailVerified, name, photoUrl, googleId, validSince } = account;
    // `ended` sets `validSince` one second ahead. If sessions end in second 1000, it becomes 1001:
    // tokens issued at 1000 are refused, and a new sign-in in that same second gets 1001 and is
    // accepted.
    const iat = Math.max(seconds(), validSince);
    const auth_time = signedInAt ?? iat;
    const idToken = tokens.sign("JWT", {
      iss: "https://securetoken.google.com/demo-zemora",
      aud: "demo-zemora",
      auth_time,
      user_id: uid,
      sub: uid,
      iat,
      exp: iat + LIFE_SECONDS,
      email,
      email_verified: emailVerified,
      ...(name && { name }),
      ...(photoUrl && { picture: photoUrl }),
      firebase: {
        identities: { email: [email], ...(googleId && { "google.com": [googleId] }) },
        sign_in_provider: provider,
      },
    });
    // This token has no expiry. It carries the provider and the time of sign-in, so that `refresh`
    // can pass both on.
    const refreshToken = tokens.sign("refresh", { sub: uid, iat, auth_time, provider });
    return { idToken, refreshToken, expiresIn: String(LIFE_SECONDS), localId: uid, email };
  }

  const identify = (idToken: string) => holderOf(readIdToken(idToken));

  return {
    start: (account: StoredAccount, provider: Provider): Session => issue(account, provider),

    /**
     * Fields to add to an account's changes when all its sessions must end. Later sessions are
     * valid.
     */
    ended: () => ({ validSince: seconds() + 1 }),

    holder: (idToken: string): StoredAccount => identify(idToken).account,

    /** For actions that require a recent sign-in. */
    recentHolder(idToken: string): StoredAccount {
      const { account, claims } = identify(idToken);
      // Measures from the sign-in, not from the token's issue. Since `renew` and `refresh` keep
      // `auth_time`, new tokens don't make a sign-in recent again.
      if (claims.auth_time >= seconds() - RECENT_SECONDS) return account;
      throw new AccountError("CREDENTIAL_TOO_OLD_LOGIN_AGAIN");
    },

    /** New tokens for the same sign-in, with the account's current details. */
    renew(idToken: string): Session {
      const { account, claims } = identify(idToken);
      return issue(account, claims.firebase.sign_in_provider, claims.auth_time);
    },

    refresh(refreshToken: string): Session {
      const { account, claims } = holderOf(tokens.read("refresh", refreshToken));
      return issue(account, claims.provider, claims.auth_time);
    },

    // Gives null for a missing, unreadable or expired token instead of throwing. The details are
    // those at the time of signing, and the sign-in time changes from seconds to milliseconds.
    readToken(token: string | undefined): Caller {
      const claims = token ? readIdToken(token) : null;
      return (
        claims && {
          uid: claims.sub,
          email: claims.email,
          emailVerified: claims.email_verified,
          name: claims.name ?? "",
          signedInAt: claims.auth_time * 1000,
        }
      );
    },
  };
}
