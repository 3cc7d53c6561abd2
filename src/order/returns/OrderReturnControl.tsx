/*
 * Shows the buyer either the state of an order's return or an offer that opens the request form.
 * The order's `returnStatus` decides between the two. The flag for a request just sent is kept in
 * the parent of both, because it has to survive the swap from ReturnOffer to ReturnState.
 * ReturnState follows the live request and can withdraw it, while ReturnOffer keeps the form's
 * contents, and whether it is open, in a draft named after the order.
 */
import { useEffect, useRef, useState } from "react";
import { announce } from "../../base/announce";
import { useLang } from "../../base/lang";
import { usePhotoDraft } from "../../base/use-draft-files";
import { focusElement } from "../../lib/focus";
import { useLazyModule } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { counted } from "../../lib/words";
import { useAuthUser } from "../../platform/session";
import { buttonClass } from "../../widgets/button-class";
import { ConfirmButton } from "../../widgets/ConfirmButton";
import { Problem } from "../../widgets/FormError";
import { updateV4Return } from "../change-return";
import { useV4Return } from "../live-returns";
import type { Order } from "../order";
import {
  RETURN_STATUS_HELP,
  RETURN_STATUS_LABELS,
  type ReturnStatus,
  type ReturnStep,
} from "../return-request";
import { canRequestReturn, daysLeftToAsk, returnDeadlineMs } from "../return-window";
import { hasSeller } from "../seller-money";

/**
 * The form's code is fetched only when this is called, so a page of orders doesn't load it up
 * front.
 */
const loadForm = () => import("./ReturnRequestForm");

/** Shows an order's return, or the form to request one. Only for its buyer. */
export function OrderReturnControl({ order }: { order: Order }) {
  const { user } = useAuthUser();
  // React calls `Date.now` once, on mount. Later renders judge the deadline by that same moment,
  // so a form doesn't vanish under a buyer who is still typing when the window ends.
  const [openedAt] = useState(Date.now);
  const [isJustSent, setIsJustSent] = useState(false);
  if (!user || user.uid !== order.buyerId) return null;
  // Comes before the check of the window: a return that exists must stay visible after the
  // deadline, and `canRequestReturn` is false for any order that has one.
  if (order.returnStatus) {
    return <ReturnState order={order} status={order.returnStatus} isJustSent={isJustSent} />;
  }
  if (!canRequestReturn(order, openedAt)) return null;
  return (
    <ReturnOffer
      order={order}
      uid={user.uid}
      daysLeft={daysLeftToAsk(returnDeadlineMs(order), openedAt)}
      onSent={() => setIsJustSent(true)}
    />
  );
}

/**
 * The statuses in which the withdraw button is offered. In others, such as "approved", the buyer
 * can only read.
 */
const OPEN_TO_BUYER: ReturnStatus[] = ["requested", "zemora_review"];

function LastNote({ by, note }: ReturnStep) {
  const { t } = useLang();
  return (
    <p className="mt-2">
      {by === "seller" ? t("Seller", "বিক্রেতা") : "Zemora"}: “{note}”
    </p>
  );
}

type ReturnStateProps = { order: Order; status: ReturnStatus; isJustSent: boolean };

function ReturnState({ order, status, isJustSent }: ReturnStateProps) {
  const { t, say } = useLang();
  const orderId = order.id;
  const answer = useRef<HTMLDivElement>(null);
  // The answer is shorter than the form: without this, the page would show the next order
  // instead.
  useEffect(() => {
    // False for a return that was already there when the page opened, so it doesn't pull focus
    // away from the rest of the page.
    if (!isJustSent) return;
    focusElement(answer.current);
    answer.current?.scrollIntoView({ block: "center" });
  }, [isJustSent]);
  const { value: request } = useV4Return(orderId);
  const [problem, setProblem] = useState<Sentence>("");
  // Until the live request has arrived, the status on the order fills in. Once it is there, it
  // wins, even when the order still holds an older one.
  const current = request?.status ?? status;
  // A status without a label shows nothing, because the texts below are looked up by it.
  if (!RETURN_STATUS_LABELS[current]) return null;
  // Searches from the end and skips steps with an empty note, so a later step without a note
  // doesn't hide an earlier reason. It is shown only once the status has left "requested".
  const lastNote = request?.history.findLast(({ note }) => note);

  // A success is announced but changes no state here apart from clearing the problem; the card
  // moves on when `current` does. A refusal leaves the card as it is, with the reason below.
  async function withdraw() {
    const result = await updateV4Return(orderId, "cancel");
    setProblem(result.ok ? "" : result.reason);
    if (result.ok) announce(t("Return request withdrawn.", "রিটার্নের রিকোয়েস্ট তুলে নেওয়া হয়েছে।"));
  }

  return (
    <div ref={answer} className="max-w-xl rounded-card border border-line p-4 text-sm">
      <b>
        {t("Return:", "রিটার্ন:")} {say(RETURN_STATUS_LABELS[current])}
      </b>
      <p className="mt-1 text-muted">
        {current === "zemora_review" && !hasSeller(order)
          ? t(
              "Zemora is checking your photos and will decide soon.",
              "Zemora আপনার ছবি দেখছে, শিগগির জানাবে।",
            )
          : say(RETURN_STATUS_HELP[current])}
      </p>
      {current !== "requested" && lastNote && <LastNote {...lastNote} />}
      {OPEN_TO_BUYER.includes(current) && (
        <div className="mt-3 flex flex-wrap gap-2">
          <ConfirmButton
            look={buttonClass("plain")}
            confirmLook={buttonClass()}
            question={t(
              "You can ask for a return of an order only once. After this you can't ask again.",
              "একটি অর্ডারের জন্য রিটার্নের রিকোয়েস্ট একবারই করা যায়। তুলে নিলে আর করতে পারবেন না।",
            )}
            confirmText={t("Yes, withdraw it", "হ্যাঁ, তুলে নিন")}
            busyText={t("Withdrawing…", "তুলে নেওয়া হচ্ছে…")}
            keepText={t("Keep my request", "রিকোয়েস্ট রাখুন")}
            onConfirm={withdraw}
          >
            {t("Withdraw return request", "রিকোয়েস্ট তুলে নিন")}
          </ConfirmButton>
        </div>
      )}
      <Problem text={problem} className="mt-2" />
    </div>
  );
}

const NO_REQUEST = { isOpen: false, reason: "", details: "" };

type ReturnOfferProps = { order: Order; uid: string; daysLeft: number; onSent: () => void };

function ReturnOffer({ order, uid, daysLeft, onSent }: ReturnOfferProps) {
  const { t } = useLang();
  // The order's id in the name keeps the drafts of several orders on one page apart.
  const typed = usePhotoDraft(`return ${order.id}`, NO_REQUEST);
  const open = typed.draft.isOpen;
  const form = useLazyModule(loadForm, open);
  // Closing the form only sets `isOpen` to false, so the reason, text and photos are there again
  // when it is reopened.
  if (open && form) {
    return (
      <form.ReturnRequestForm
        orderId={order.id}
        hasSeller={hasSeller(order)}
        uid={uid}
        typed={typed}
        onSent={onSent}
        onClose={() => typed.change({ isOpen: false })}
      />
    );
  }
  // Also shown while the form's code is still loading. The button is disabled then, since `open`
  // is already true.
  return (
    <p className="flex flex-wrap items-center gap-x-3 gap-y-1 text-muted text-sm">
      <button
        type="button"
        disabled={open}
        onClick={() => typed.change({ isOpen: true })}
        className={`${buttonClass("plain", "small")} max-sm:px-2`}
      >
        {t("Problem with this item? Return / refund", "পণ্যে সমস্যা? রিটার্ন / রিফান্ড")}
      </button>
      {t(`${counted(daysLeft, "day")} left to ask`, `আর ${daysLeft} দিনের মধ্যে জানাতে পারবেন`)}
    </p>
  );
}
