/*
 * Answers a local command: it checks the input, overwrites `closesAt` of an open lot and returns
 * the new end in milliseconds.
 */
import { asText } from "../../../src/lib/records";
import { SECOND_MS } from "../../../src/lib/time";
import { reject } from "../../errors";
import type { Service } from "../../http";
import { localCommand } from "../../local-command";
import { Time } from "../../platform/values";
import type { Store } from "../../store";
import { lotPath } from "./stored-lots";

/** Moves a lot's end so that it closes in the given number of seconds. */
export const createLotCommandService = (store: Store): Service =>
  localCommand("/local/lot-ends", ({ listingId, seconds }) => {
    const path = lotPath(asText(listingId));
    const left = Number(seconds);
    // Written as a negation so that `NaN` is refused too: "soon" becomes `NaN`, which isn't above
    // 0, while "0.5" passes as half a second.
    if (!(left > 0)) reject("invalid-argument", "Say how many seconds are left.");
    if (store.get(path)?.status !== "open") reject("not-found", "There is no such open lot.");
    const closesAt = new Time(Date.now() + left * SECOND_MS);
    store.write((batch) => batch.update(path, { closesAt }));
    return { closesAt: closesAt.toMillis() };
  });
