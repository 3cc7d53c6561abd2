import type { ParcelState } from "../../src/order/japan-steps";
import { japanTrackingUrl } from "../../src/proxy/japan-carriers";
import { pageAt } from "./pages";

/** The state of a parcel on its carrier's page. */
export const parcelState = (carrier: string, number: string, now: number): ParcelState =>
  pageAt(japanTrackingUrl(carrier, number), now).parcel;
