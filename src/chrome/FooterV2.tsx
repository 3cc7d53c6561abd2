import { SiteFooter } from "./Footer";
import { SiteHeader } from "./Header";

/** The frame of pages that belong to no service. */
export const HeaderV2 = () => <SiteHeader />;
export const FooterV2 = () => <SiteFooter />;
