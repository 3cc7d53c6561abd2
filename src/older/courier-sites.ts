import { ownValue } from "../lib/records";
import { localExample } from "../platform/operator";

const COURIER_SITES = {
  redx: { name: "RedX", url: localExample("REDX_SITE", "https://redx.example") },
  pathao: { name: "Pathao", url: localExample("PATHAO_SITE", "https://pathao.example") },
};

/** Where a courier's parcels are followed; null for one without such a site. */
export function courierSite(courier: string): { name: string; url: string } | null {
  const site = ownValue(COURIER_SITES, courier.toLowerCase());
  return site?.url ? site : null;
}
