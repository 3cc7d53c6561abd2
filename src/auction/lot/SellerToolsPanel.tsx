import type { FormEvent } from "react";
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
  const tool = useSellerTool();
  const now = useNow();
  const isOpen = lot.status === "open" && lot.closesAt > now;
  return (
    <section lang="en" translate="yes" className="grid gap-5">
      <h2 className="text-lg">
        Seller tools <span className="font-normal text-muted text-sm">only you see this</span>
      </h2>
      {lot.location === "Japan" && (
        <JapanOfficeBox
          intro={`Item in Japan: when it sells and the winner has paid, send it within ${shipsWithinDays(lot.shipDays)} days to the Zemora Japan office, at your cost, with a tracking number. You are paid in yen once Zemora Japan has checked it.`}
        />
      )}
      <NoteForm lot={lot} tool={tool} />
      {isOpen && bids.length > 0 && <BidderTools lot={lot} bids={bids} tool={tool} />}
      <p role="status" className="font-medium text-sm text-success empty:hidden">
        {tool.done}
      </p>
      <Problem text={tool.problem} />
    </section>
  );
}

function NoteForm({ lot, tool }: { lot: AuctionListing; tool: SellerToolState }) {
  const [text, setText] = useDraftText("lot note");
  const add = async (event: FormEvent) => {
    event.preventDefault();
    const note = { op: "add_note", listingId: lot.id, text: text.trim() } as const;
    if (await tool.use("note", note, "Note added to the lot.")) setText("");
  };
  return (
    <form onSubmit={add} className="grid max-w-xl gap-3">
      <TextArea
        label="Add to the description"
        hint="Bidders see it with the date. You cannot change the original description once there are bids — add notes instead."
        rows={2}
        maxLength={1_000}
        value={text}
        onChange={setText}
        placeholder="e.g. The box has a small dent on one corner (photo 4)."
      />
      <BusyButton
        type="submit"
        color="plain"
        busy={tool.running === "note"}
        disabled={tool.running !== null || text.trim().length < 2}
        className="justify-self-start"
      >
        Add note
      </BusyButton>
    </form>
  );
}
