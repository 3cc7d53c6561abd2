/*
 * Signs tokens with generated keys and checks which of them the reader accepts. One valid set of
 * claims is the base, and each refused case changes a single thing about it, so that no other
 * check can be the cause.
 */
import { generateKeyPairSync, sign } from "node:crypto";
import { expect, test } from "vitest";
import { createTokenReader } from "./id-tokens";

const keys = () => generateKeyPairSync("rsa", { modulusLength: 2048 });
/**
 * Only the first pair's public key is among the certificates.
 */
const [platform, stranger] = [keys(), keys()];
const certificates = {
  current: platform.publicKey.export({ type: "spki", format: "pem" }).toString(),
};

const inAnHour = Math.floor(Date.now() / 1000) + 3600;
const CLAIMS = {
  iss: "https://securetoken.google.com/shop",
  aud: "shop",
  sub: "mina",
  email: "mina@example.com",
  email_verified: true,
  exp: inAnHour,
  auth_time: 1_800_000_000,
};

const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString("base64url");

/**
 * The signature is made after the changes and fits them, so a wrong claim is refused for its own
 * sake.
 */
function tokenWith(claims: object, { header = {}, by = platform } = {}) {
  const text = `${encode({ alg: "RS256", kid: "current", ...header })}.${encode({ ...CLAIMS, ...claims })}`;
  return `${text}.${sign("RSA-SHA256", Buffer.from(text), by.privateKey).toString("base64url")}`;
}

const read = createTokenReader("shop", () => certificates);

test("the platform's token says who calls", () => {
  expect(read(tokenWith({}))).toEqual({
    uid: "mina",
    email: "mina@example.com",
    emailVerified: true,
    name: "",
    signedInAt: 1_800_000_000_000,
  });
});

// The expired token ended an hour ago. "toString" exists on every plain object by inheritance, so
// a simple lookup of that key would find something.
test.each([
  ["no token", undefined],
  ["no token at all", "mina"],
  ["an expired token", tokenWith({ exp: inAnHour - 7200 })],
  ["another project's token", tokenWith({ aud: "other" })],
  ["another issuer's token", tokenWith({ iss: "https://example.com/shop" })],
  ["a stranger's signature", tokenWith({}, { by: stranger })],
  ["an unsigned token", tokenWith({}, { header: { alg: "none" } })],
  ["an unknown key", tokenWith({}, { header: { kid: "toString" } })],
  [
    "changed claims",
    tokenWith({}).replace(/\.[^.]+\./, `.${encode({ ...CLAIMS, sub: "owner" })}.`),
  ],
])("%s names nobody", (_name, token) => {
  expect(read(token)).toBeNull();
});
