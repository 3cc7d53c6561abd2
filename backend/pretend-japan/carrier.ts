import { webAddress } from "../../src/lib/links";
import { HOUR_MS, MINUTE_MS, toMillis } from "../../src/lib/time";
import type { ParcelState } from "../../src/order/japan-steps";
import { CARRIER_HOSTS } from "../../src/platform/japanese-sites";
import type { Store } from "../store";

/** The carrier registers a parcel only after collecting it. */
const BOOKED_AFTER_MS = 10 * MINUTE_MS;
const MOVES_AFTER_MS = HOUR_MS;

/** When each parcel's number was first asked for. */
const firstAsked = new Map<string, number>();

const WORDS: Partial<Record<ParcelState, string>> = {
  not_found: "伝票番号未登録",
  waiting: "荷物受付",
  moving: "輸送中",
};

/** The number on the address of a carrier's page; empty for other pages. */
export function parcelNumberIn(address: string): string {
  const { hostname = "", searchParams } = webAddress(address) ?? {};
  if (!Object.values(CARRIER_HOSTS).includes(hostname)) return "";
  return (
    ["number01", "reqCodeNo1", "okurijoNo"].flatMap((n) => searchParams?.get(n) ?? [])[0] ?? ""
  );
}

/** What a carrier's page says about a parcel. */
export function parcelWord(number: string, now: number): string | undefined {
  const since = firstAsked.get(number) ?? now;
  firstAsked.set(number, since);
  const age = now - since;
  if (age < BOOKED_AFTER_MS) return WORDS.not_found;
  return age < MOVES_AFTER_MS ? WORDS.waiting : WORDS.moving;
}

/** Parcels of stored orders were on their way before this server started. */
export function rememberParcel({ find }: Pick<Store, "find">, number: string): void {
  const where = [{ field: "japanTracking.number", op: "==" as const, value: number }];
  for (const { data } of firstAsked.has(number) ? [] : find({ collection: "v4Orders", where })) {
    const { since } = data.japanTracking as { since?: unknown };
    firstAsked.set(number, toMillis(since));
  }
}
