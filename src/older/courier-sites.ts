import { ownValue } from "../lib/records";
import { localExample } from "../platform/operator";

const COURIER_SITES = {
  redx: { name: "RedX", url: localExample("REDX_SITE", "https://redx.example") },
  pathao: { name: "Pathao", url: localExample("PATHAO_SITE", "https://pathao.example") },
};

/** Returns the courier's tracking page; null when it has none. */
export function courierSite(courier: string): { name: string; url: string } | null {
  const site = ownValue(COURIER_SITES, courier.toLowerCase());
  return site?.url ? site : null;
}
