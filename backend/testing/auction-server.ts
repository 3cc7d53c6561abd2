/* Runs the whole back end in its own process, with one lot and two bidders. */
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { createBackend } from "../backend";
import { openLot } from "./auction";

/**
 * The first argument names the data folder; without it the back end gets null.
 */
const backend = createBackend({ folder: process.argv[2] ?? null, passwordCost: 2 });
backend.documents.setAll([["v4AuctionListings/camera", openLot()]]);

/**
 * The tokens keep the order of the names: Mina's first, then Rafi's.
 */
const tokens = await Promise.all(
  ["mina", "rafi"].map(async (uid) => {
    const email = `${uid}@example.com`;
    await backend.accounts.create({ uid, email, password: "secret" });
    return (await backend.accounts.signInWithPassword(email, "secret")).idToken;
  }),
);

const server = createServer((request, response) => {
  if (!backend.handle(request, response)) response.writeHead(404).end();
});
// Printed only once the server listens, so whoever starts this process can read the port and
// connect right away.
server.listen(0, "127.0.0.1", () => {
  console.log(JSON.stringify({ port: (server.address() as AddressInfo).port, tokens }));
});
