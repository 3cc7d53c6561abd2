/*
 * Shows an amber pill for requests flagged isHighValue and draws nothing for the others.
 */
import type { ShopRequest } from "../../../older/shop-request";
import { Pill } from "../../../staff/kit/Pill";
import { AMBER } from "../../../staff/kit/pill-colors";

export const HighValue = ({ request }: { request: ShopRequest }) =>
  request.isHighValue && <Pill label="HIGH VALUE" {...AMBER} />;
