/*
 * Tells the seller where the store stands, in one notice chosen from four. StoreStatus tests the
 * conditions from top to bottom and returns at the first match, so their order decides which
 * message wins when several could apply. Each case passes its tone, icon and texts to Status,
 * which gives them a common look.
 */
import { CircleCheck, Clock, FilePen, type LucideIcon, MessageSquareWarning } from "lucide-react";
import type { ComponentProps, ReactNode } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { shopPaths } from "../../base/paths";
import type { SellerStore } from "../../shop/seller-store";
import { Notice } from "../../widgets/Notice";

/**
 * Shared with StoreEditorForm, whose hint quotes this link by name. One constant keeps the quote
 * and the link the same in both languages.
 */
export const LIVE_STOREFRONT = { en: "View your live storefront", bn: "আপনার স্টোর দেখুন" };

/** The live status of the store: its visibility and review. */
export function StoreStatus({ store }: { store: SellerStore | null }) {
  const { t, say } = useLang();
  // Comes before the check of the rejection note, so a store that was sent back and then submitted
  // again shows as waiting, even if it still carries the old note.
  if (store?.status === "pending_review") {
    return (
      <Status
        tone="info"
        Icon={Clock}
        title={t("Submitted — awaiting Zemora review", "জমা হয়েছে — Zemora দেখছে")}
      >
        {t(
          "This profile is locked while Zemora reviews it. You will be notified once it is approved or sent back.",
          "Zemora দেখার সময় কিছু বদলানো যায় না। চালু হলে বা কিছু বদলাতে হলে নোটিফিকেশন পাবেন।",
        )}
      </Status>
    );
  }
  // Also wins over a leftover note. Inside this branch the store can't be null, so its sellerId is
  // available for the link.
  if (store?.status === "published") {
    return (
      <Status
        tone="success"
        Icon={CircleCheck}
        title={t("Live — visible to customers", "চালু — ক্রেতারা দেখছেন")}
      >
        {t(
          "Your store is published. Changes you save here go live immediately, without needing a fresh review.",
          "আপনার স্টোর চালু আছে। এখানে যা সেভ করবেন, সাথে সাথেই দেখা যাবে। আবার জমা দিতে হবে না।",
        )}
        <Link
          to={shopPaths.storefront(store.sellerId)}
          className="flex min-h-11 w-fit items-center font-semibold underline underline-offset-4 hover:no-underline"
        >
          {say(LIVE_STOREFRONT)}
        </Link>
      </Status>
    );
  }
  // Reached when the store is neither pending nor published. An empty note counts as none and
  // falls through to the draft message. Line breaks in the note are kept by "whitespace-pre-line".
  if (store?.rejectionNote) {
    return (
      <Status
        tone="warning"
        Icon={MessageSquareWarning}
        title={t("Changes requested", "কিছু বদলাতে হবে")}
      >
        <span className="whitespace-pre-line">
          {t(
            `Zemora sent this back: ${store.rejectionNote}`,
            `Zemora জানিয়েছে: ${store.rejectionNote}`,
          )}
        </span>
      </Status>
    );
  }
  // What remains is a store that was never saved, or a saved one without a note.
  return (
    <Status
      tone="info"
      Icon={FilePen}
      title={t("Draft — not visible to customers", "ড্রাফট — ক্রেতারা দেখছেন না")}
    >
      {t(
        "Save a draft any time. Submit it when you are ready for Zemora to review it.",
        "যেকোনো সময় ড্রাফট সেভ করতে পারেন। সব তৈরি হলে জমা দিন।",
      )}
    </Status>
  );
}

type StatusProps = {
  /**
   * Taken from the props of Notice, so the tones allowed here follow that component.
   */
  tone: ComponentProps<typeof Notice>["tone"];
  /**
   * Starts with a capital letter because JSX would read a lower-case name as an HTML tag.
   */
  Icon: LucideIcon;
  title: string;
  children: ReactNode;
};

/**
 * The role makes screen readers announce the text politely when the status changes while the page
 * is open.
 */
const Status = ({ tone, Icon, title, children }: StatusProps) => (
  <Notice tone={tone} Icon={Icon} role="status" className="never-covered mt-4">
    <b className="text-base">{title}</b>
    <div className="mt-0.5">{children}</div>
  </Notice>
);
