/*
 * Turns an ID token into the caller it names, or into null. The signature is checked first, with
 * the certificate that the token's header names, and only then do the claims count: project,
 * issuer and expiry must all fit. The certificates come from a function that is called for each
 * token, so renewed keys are used without a new reader.
 */
import { verify } from "node:crypto";
import type { ReadToken } from "../caller";

/** The keys with which the platform signs ID tokens. They change about once a day. */
const CERTIFICATES =
  "https://www.googleapis.com/robot/v1/metadata/x509/securetoken@system.gserviceaccount.com";

type Certificates = Record<string, string>;

type Claims = {
  sub: string;
  aud: string;
  iss: string;
  /**
   * Seconds since 1970, like `auth_time`, hence the factor 1000 wherever they are used.
   */
  exp: number;
  auth_time: number;
  email?: string;
  email_verified?: boolean;
  name?: string;
};

const decode = (part: string) => JSON.parse(Buffer.from(part, "base64url").toString());

function readClaims(token: string, certificates: Certificates | null): Claims | null {
  const [header = "", payload = "", signature = ""] = token.split(".");
  try {
    if (certificates) {
      const { alg, kid } = decode(header);
      // `kid` comes from the token itself, so only own keys count, not inherited ones such as
      // "toString".
      const key = Object.hasOwn(certificates, kid) && certificates[kid];
      const signed = Buffer.from(`${header}.${payload}`);
      const isSigned =
        alg === "RS256" &&
        key &&
        verify("RSA-SHA256", signed, key, Buffer.from(signature, "base64url"));
      if (!isSigned) return null;
    }
    return decode(payload);
  } catch {
    // A text such as "mina" doesn't decode to JSON, and `decode` throws.
    return null;
  }
}

/** Reads the platform's ID tokens. Without certificates, as on an emulator, they are unsigned. */
export const createTokenReader =
  (project: string, certificates: () => Certificates | null): ReadToken =>
  (token) => {
    const claims = token ? readClaims(token, certificates()) : null;
    const isValid =
      claims?.sub &&
      claims.aud === project &&
      claims.iss === `https://securetoken.google.com/${project}` &&
      claims.exp * 1000 > Date.now();
    if (!isValid) return null;
    return {
      uid: claims.sub,
      email: claims.email ?? "",
      emailVerified: claims.email_verified === true,
      name: claims.name ?? "",
      signedInAt: claims.auth_time * 1000,
    };
  };

export const loadCertificates = async (): Promise<Certificates> =>
  (await fetch(CERTIFICATES)).json();
