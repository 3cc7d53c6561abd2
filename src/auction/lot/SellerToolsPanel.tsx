/*
 * Gives the seller a place to add notes to a lot and, while it is open and has bids, tools for
 * dealing with bidders. Both parts work through one shared tool state, which tells them what is
 * running and supplies the success or problem message shown at the bottom. A lot located in Japan
 * also gets instructions for sending the item to the office there.
 */
import type { FormEvent } from "react";
import { useLang } from "../../base/lang";
import { useDraftText } from "../../base/use-draft-state";
import { useNow } from "../../lib/hooks";
import { BusyButton } from "../../widgets/BusyButton";
import { Problem } from "../../widgets/FormError";
import { TextArea } from "../../widgets/TextArea";
import type { AuctionBid } from "../auction-bid";
import type { AuctionListing } from "../auction-listing";
import { JapanOfficeBox } from "../JapanOfficeBox";
import { shipsWithinDays } from "../lot-delivery";
import { BidderTools } from "./BidderTools";
import { type SellerToolState, useSellerTool } from "./use-seller-tool";

type SellerToolsPanelProps = { lot: AuctionListing; bids: readonly AuctionBid[] };

/** The seller's actions on a published lot. */
export function SellerToolsPanel({ lot, bids }: SellerToolsPanelProps) {
  const { t, say } = useLang();
  // Created once here and handed down. Separate states would let two actions run side by side and
  // would leave the messages below without a single source.
  const tool = useSellerTool();
  const now = useNow();
  const days = shipsWithinDays(lot.shipDays);
  // Needs both the stored status and the clock, so the bidder tools disappear when the closing
  // time passes even if the status has not changed yet. At the exact closing moment the lot
  // already counts as closed.
  const isOpen = lot.status === "open" && lot.closesAt > now;
  return (
    <section className="grid gap-5">
      <h2 className="text-lg">
        {t("Seller tools", "বিক্রেতার টুলস")}{" "}
        <span className="font-normal text-muted text-sm">
          {t("only you see this", "শুধু আপনি দেখছেন")}
        </span>
      </h2>
      {lot.location === "Japan" && (
        <JapanOfficeBox
          intro={t(
            `Item in Japan: when it sells and the winner has paid, send it within ${days} days to the Zemora Japan office, at your cost, with a tracking number. You are paid in yen once Zemora Japan has checked it.`,
            `পণ্যটি জাপানে: বিক্রির পর বিজয়ী পেমেন্ট করলে ${days} দিনের মধ্যে নিজের খরচে, ট্র্যাকিং নম্বরসহ Zemora-র জাপান অফিসে পাঠান। সেখানে দেখে নেওয়ার পর ইয়েনে টাকা পাবেন।`,
          )}
        />
      )}
      <NoteForm lot={lot} tool={tool} />
      {isOpen && bids.length > 0 && <BidderTools lot={lot} bids={bids} tool={tool} />}
      <p role="status" className="font-medium text-sm text-success empty:hidden">
        {say(tool.done)}
      </p>
      <Problem text={tool.problem} />
    </section>
  );
}

const ADDED = { en: "Note added to the lot.", bn: "লটে নোট যোগ হয়েছে।" };

/**
 * The button needs two characters after trimming, so " a " is refused and "ok" passes. It is
 * disabled while any tool runs, but shows itself as busy only for its own.
 */
function NoteForm({ lot, tool }: { lot: AuctionListing; tool: SellerToolState }) {
  const { t } = useLang();
  const [text, setText] = useDraftText("lot note");
  const add = async (event: FormEvent) => {
    // Stops the browser from submitting the form itself, which would reload the page.
    event.preventDefault();
    // `as const` keeps `op` as the literal "add_note" instead of widening it to any string.
    const note = { op: "add_note", listingId: lot.id, text: text.trim() } as const;
    // The first argument is the name that `tool.running` is compared with on the button below. The
    // field is emptied only after success, so a failed attempt leaves the text there to send
    // again.
    if (await tool.use("note", note, ADDED)) setText("");
  };
  return (
    <form onSubmit={add} className="grid max-w-xl gap-3">
      <TextArea
        label={t("Add to the description", "বর্ণনায় আরও কিছু যোগ করুন")}
        hint={t(
          "Bidders see it with the date. You cannot change the original description once there are bids — add notes instead.",
          "বিডাররা তারিখসহ দেখবেন। আগের বর্ণনা বদলানো যায় না, তাই নতুন কিছু থাকলে এখানে লিখুন।",
        )}
        rows={2}
        maxLength={1_000}
        value={text}
        onChange={setText}
        placeholder={t(
          "e.g. The box has a small dent on one corner (photo 4).",
          "যেমন: বক্সের এক কোণে ছোট টোল আছে (৪ নম্বর ছবি)।",
        )}
      />
      <BusyButton
        type="submit"
        color="plain"
        busy={tool.running === "note"}
        disabled={tool.running !== null || text.trim().length < 2}
        className="justify-self-start"
      >
        {t("Add note", "নোট যোগ করুন")}
      </BusyButton>
    </form>
  );
}
