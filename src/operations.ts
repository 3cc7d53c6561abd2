import type { AccountOperations } from "./account/operations";
import type { AffiliateOperations } from "./affiliate/operations";
import type { AuctionOperations } from "./auction/operations";
import type { ChatOperations } from "./chat/operations";
import type { DocumentOperations } from "./documents/operations";
import type { BidOperations } from "./japan-bids/operations";
import type { OrderOperations } from "./order/operations";
import type { PickOperations } from "./picks/operations";
import type { WriteOperations } from "./platform/write-operation";
import type { ProxyOperations } from "./proxy/operations";
import type { QuotationOperations } from "./quotation/operations";
import type { SellerOperations } from "./seller/operations";
import type { ShopOperations } from "./shop/operations";
import type { SiteOperations } from "./site/operations";
import type { StaffListOperations } from "./staff/list-operations";
import type { StaffOperations } from "./staff/operations";

/** Every named operation of the back end, area by area: name, payload and result. */
export interface Operations
  extends ShopOperations,
    OrderOperations,
    AccountOperations,
    AffiliateOperations,
    PickOperations,
    ProxyOperations,
    QuotationOperations,
    AuctionOperations,
    BidOperations,
    ChatOperations,
    SiteOperations,
    SellerOperations,
    StaffOperations,
    StaffListOperations,
    DocumentOperations,
    WriteOperations {}
