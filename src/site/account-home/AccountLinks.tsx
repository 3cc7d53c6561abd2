/*
 * Shows four cards that lead to a customer's addresses, wishlist, profile and selling page. The
 * profile and the addresses are passed in with their loading states, and text that depends on them
 * is held back until they have been read. The card component draws a placeholder in that case but
 * remains a working link.
 */
import { CircleUserRound, Heart, type LucideIcon, MapPin, Store } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { accountPaths, sellerPaths, shopPaths } from "../../base/paths";
import { Skeleton } from "../../widgets/ListStates";
import { type Overview, sellerDescription } from "./overview";

/** Links to a customer's saved items, addresses and seller centre. */
export function AccountLinks({ profile, addresses }: Pick<Overview, "profile" | "addresses">) {
  const { t, say } = useLang();
  // Is 0 both before loading and for a customer without addresses. The card therefore needs
  // `isKnown`, or it would say "None saved yet" too early or after a failed read.
  const saved = addresses.rows.length;
  const phone = profile.value?.phone;
  // False while there is no profile. This isn't seen during loading, because the seller card is
  // then replaced as a whole: its title and its link depend on the answer, not just its text.
  const isSeller = profile.value?.isSellerApproved ?? false;
  return (
    <div className="grid grid-cols-1 gap-3 sm:grid-cols-2">
      <AccountLinkCard
        to={accountPaths.addresses}
        Icon={MapPin}
        title={t("Delivery addresses", "ডেলিভারি ঠিকানা")}
        body={
          saved > 0
            ? t(`${saved} saved`, `${saved}টি সেভ করা`)
            : t("None saved yet", "এখনো সেভ করা নেই")
        }
        isKnown={!addresses.loading && !addresses.failed}
      />
      <AccountLinkCard
        to={accountPaths.wishlist}
        Icon={Heart}
        title={t("Wishlist", "উইশলিস্ট")}
        body={t("Items you saved for later", "পরে কেনার জন্য রাখা পণ্য")}
      />
      <AccountLinkCard
        to={accountPaths.profile}
        Icon={CircleUserRound}
        title={t("Profile & security", "প্রোফাইল ও নিরাপত্তা")}
        body={
          phone
            ? t(`Phone ${phone}`, `ফোন ${phone}`)
            : t("Name, phone and preferences", "নাম, ফোন ও পছন্দ")
        }
        isKnown={!profile.loading}
      />
      {profile.loading ? (
        <Skeleton className="h-20" />
      ) : (
        <AccountLinkCard
          to={isSeller ? sellerPaths.home : shopPaths.sell}
          Icon={Store}
          title={isSeller ? "Seller Center" : t("Sell on Zemora", "Zemora-এ বিক্রি করুন")}
          body={say(sellerDescription(profile.value))}
          isHighlighted
        />
      )}
    </div>
  );
}

type AccountLinkCardProps = {
  to: string;
  Icon: LucideIcon;
  title: string;
  body: string;
  /** While false, the card shows only its title. */
  isKnown?: boolean;
  /**
   * Gives the card the colours of the shop, as for the selling page.
   */
  isHighlighted?: boolean;
};

/**
 * `isKnown` is true unless given, which suits cards with a fixed text such as the wishlist.
 */
const AccountLinkCard = ({
  to,
  Icon,
  title,
  body,
  isKnown = true,
  isHighlighted = false,
}: AccountLinkCardProps) => (
  <Link
    to={to}
    className={`flex items-start gap-3 rounded-card border p-4 ${isHighlighted ? "border-shop bg-shop-tint-strong hover:border-shop-ink" : "border-line hover:border-line-strong"}`}
  >
    <Icon size={20} aria-hidden="true" className="mt-0.5 shrink-0" />
    <span className="min-w-0 flex-1">
      <b className="block font-semibold">{title}</b>
      {isKnown ? (
        <span className="block text-muted text-sm">{body}</span>
      ) : (
        <Skeleton className="h-5 w-40" />
      )}
    </span>
  </Link>
);
