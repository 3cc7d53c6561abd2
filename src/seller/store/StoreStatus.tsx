import { CircleCheck, Clock, FilePen, type LucideIcon, MessageSquareWarning } from "lucide-react";
import type { ComponentProps, ReactNode } from "react";
import { Link } from "react-router";
import { shopPaths } from "../../base/paths";
import type { SellerStore } from "../../shop/seller-store";
import { Notice } from "../../widgets/Notice";

export const LIVE_STOREFRONT = "View your live storefront";

/** The live status of the store: its visibility and review. */
export function StoreStatus({ store }: { store: SellerStore | null }) {
  if (store?.status === "pending_review") {
    return (
      <Status tone="info" Icon={Clock} title="Submitted — awaiting Zemora review">
        This profile is locked while Zemora reviews it. You will be notified once it is approved or
        sent back.
      </Status>
    );
  }
  if (store?.status === "published") {
    return (
      <Status tone="success" Icon={CircleCheck} title="Live — visible to customers">
        Your store is published. Changes you save here go live immediately, without needing a fresh
        review.
        <Link
          to={shopPaths.storefront(store.sellerId)}
          className="flex min-h-11 w-fit items-center font-semibold underline underline-offset-4 hover:no-underline"
        >
          {LIVE_STOREFRONT}
        </Link>
      </Status>
    );
  }
  if (store?.rejectionNote) {
    return (
      <Status tone="warning" Icon={MessageSquareWarning} title="Changes requested">
        <span className="whitespace-pre-line">Zemora sent this back: {store.rejectionNote}</span>
      </Status>
    );
  }
  return (
    <Status tone="info" Icon={FilePen} title="Draft — not visible to customers">
      Save a draft any time. Submit it when you are ready for Zemora to review it.
    </Status>
  );
}

type StatusProps = {
  tone: ComponentProps<typeof Notice>["tone"];
  Icon: LucideIcon;
  title: string;
  children: ReactNode;
};

const Status = ({ tone, Icon, title, children }: StatusProps) => (
  <Notice tone={tone} Icon={Icon} role="status" className="never-covered mt-4">
    <b className="text-base">{title}</b>
    <div className="mt-0.5">{children}</div>
  </Notice>
);
