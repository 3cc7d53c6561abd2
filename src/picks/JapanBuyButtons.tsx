import { ShoppingCart } from "lucide-react";
import { useState } from "react";
import { Link, useNavigate } from "react-router";
import { useLang } from "../base/lang";
import { auctionPaths, proxyPaths, shopPaths, withQuery } from "../base/paths";
import { useBusy } from "../lib/hooks";
import type { Sentence } from "../lib/sentence";
import { BusyButton } from "../widgets/BusyButton";
import { buttonClass } from "../widgets/button-class";
import { Problem } from "../widgets/FormError";
import { isReserved, RESERVED } from "./daily-item";
import { addToJapanCart, japanCartLineKey } from "./japan-cart";
import { checkJapanItem } from "./japan-items";
import type { JapanBuyItem } from "./pick-buy";

type JapanBuyButtonsProps = {
  item: JapanBuyItem;
  /** Stacks the buttons, for narrow cards. */
  compact?: boolean;
  /** "home" shows a small cart button next to a wide buy button. */
  layout?: "stack" | "home";
  /** Why the item can't be bought as selected; shown when a button is pressed. */
  blocked?: Sentence;
  /** Scrolls to the selection that must change, because the buttons can be far away. */
  onBlocked?: () => void;
};

/** The buttons to buy an item from Japan, or to request its price. */
export function JapanBuyButtons({ item, ...look }: JapanBuyButtonsProps) {
  const { t } = useLang();
  const [isFoundSold, setIsFoundSold] = useState(false);
  const size = look.compact || look.layout === "home" ? "small" : "normal";
  const wide = "relative z-1 w-full";
  // The list now knows that the item is sold, so only the list counts from here. Staff may list
  // the item again.
  if (item.sold && isFoundSold) setIsFoundSold(false);

  if (item.sold || isFoundSold) {
    return (
      <button type="button" disabled className={`${buttonClass("plain", size)} ${wide}`}>
        {t("Sold out", "বিক্রি হয়ে গেছে")}
      </button>
    );
  }
  if (item.auction) {
    return (
      <Link
        to={withQuery(auctionPaths.japan, { url: item.url })}
        className={`${buttonClass("auction", size)} ${wide}`}
      >
        {t("Bid with Zemora", "বিড করুন")}
      </Link>
    );
  }
  if (!item.instant) {
    return (
      <Link
        to={withQuery(proxyPaths.request, { url: item.url })}
        className={`${buttonClass("proxy", size)} ${wide}`}
      >
        {t("Get the full price", "পুরো দাম জানুন")}
      </Link>
    );
  }
  return <BuyAtOnce item={item} {...look} onSold={() => setIsFoundSold(true)} />;
}

/**
 * Checks a used item with its seller first. There is only one, so it may have been sold or
 * reserved since staff listed it.
 */
async function checkMeanwhile({ pickId, url, used }: JapanBuyItem) {
  const check = used ? await checkJapanItem(pickId ? { pickId } : { url }) : null;
  if (!check?.ok) return { isSold: false, isReserved: false };
  const { state, status = "available", conditions } = check.data;
  return {
    isSold: state === "sold" || status !== "available",
    isReserved: isReserved(conditions),
  };
}

type BuyAtOnceProps = JapanBuyButtonsProps & { onSold: () => void };

function BuyAtOnce({
  item,
  compact,
  layout = "stack",
  blocked = "",
  onBlocked,
  onSold,
}: BuyAtOnceProps) {
  const { t, say } = useLang();
  const navigate = useNavigate();
  const { busy, run } = useBusy();
  const [pressed, setPressed] = useState<"buy" | "cart">("buy");
  const [isHeldBack, setIsHeldBack] = useState(false);
  const [problem, setProblem] = useState<Sentence>("");
  const [addedKey, setAddedKey] = useState<string | null>(null);
  const isHome = layout === "home";
  const isInCart = addedKey === japanCartLineKey(item);

  function press(button: "buy" | "cart") {
    setIsHeldBack(blocked !== "");
    setProblem("");
    if (blocked) return onBlocked?.();
    // Cards have no room to select a size, so the item's page opens.
    if (item.pickId && item.hasChoices && !item.note) return navigate(proxyPaths.pick(item.pickId));
    setPressed(button);
    run(async () => {
      const { isSold, isReserved } = await checkMeanwhile(item);
      if (isSold) return onSold();
      if (isReserved) return setProblem(RESERVED);
      const { instant: _1, auction: _2, sold: _3, hasChoices: _4, ...line } = item;
      const added = addToJapanCart(line, { buysNow: button === "buy" });
      if (!added.ok) {
        setProblem(added.reason);
      } else if (button === "buy") {
        navigate(`${withQuery(shopPaths.cart, { buy: added.key })}#japan`);
      } else {
        setAddedKey(added.key);
      }
    });
  }

  const size = compact || isHome ? "small" : "normal";
  const shared = {
    size,
    busyText: item.used && !isHome ? t("Checking…", "দেখা হচ্ছে…") : undefined,
    disabled: busy,
  } as const;
  const buyNow = t("Buy now", "এখনই কিনুন");
  const addToCart = t("Add to cart", "কার্টে যোগ করুন");
  const buyButton = (
    <BusyButton
      {...shared}
      busy={busy && pressed === "buy"}
      color="proxy"
      aria-label={`${buyNow}: ${item.title}`}
      onClick={() => press("buy")}
      className="px-2!"
    >
      {buyNow}
    </BusyButton>
  );
  const cartButton = isInCart ? (
    <Link to={shopPaths.japanCart} className={`${buttonClass("plain", size)} px-2!`}>
      {isHome ? t("View", "দেখুন") : t("In cart — view", "কার্টে আছে — দেখুন")}
    </Link>
  ) : (
    <BusyButton
      {...shared}
      busy={busy && pressed === "cart"}
      color="plain"
      aria-label={`${addToCart}: ${item.title}`}
      onClick={() => press("cart")}
      className="px-2!"
    >
      {isHome ? !(busy && pressed === "cart") && <CartIcon /> : addToCart}
    </BusyButton>
  );
  const columns = isHome ? "grid-cols-[auto_1fr]" : compact ? "" : "grid-cols-2";
  return (
    <div className="relative z-1 grid gap-2">
      <div className={`grid gap-2 ${columns}`}>
        {isHome ? cartButton : buyButton}
        {isHome ? buyButton : cartButton}
      </div>
      {item.used && !isHome && (
        <p className="text-muted text-xs">
          {t(
            "Used item — we check it's still for sale when you add it.",
            "ব্যবহৃত পণ্য — কার্টে নেওয়ার সময় দেখে নেব এটি এখনো আছে কি না।",
          )}
        </p>
      )}
      <Problem text={problem || (isHeldBack ? say(blocked) : "")} />
    </div>
  );
}

const CartIcon = () => <ShoppingCart size={18} aria-hidden="true" />;
