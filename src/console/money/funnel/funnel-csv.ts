/*
 * Turns the funnel rows into CSV text, one line per channel, with amounts rounded to whole
 * numbers.
 */
import { rowsToCsv } from "../../../lib/csv";
import { roundHalfUp } from "../../../lib/money";
import { channelLabel, type FunnelRow } from "./funnel";

/**
 * Chat columns stay in place but empty without access, so the columns are the same in either case
 * and no 0 is mistaken for a count.
 */
export const funnelCsv = (rows: readonly FunnelRow[], hasChats: boolean): string =>
  rowsToCsv(
    rows.map((row) => ({
      channel: channelLabel(row.channel),
      chats: hasChats ? row.chats : "",
      chats_ordered: hasChats ? row.chatsOrdered : "",
      quotes: row.quotes,
      quotes_ordered: row.quotesOrdered,
      orders: row.orders,
      paid: row.paid,
      delivered: row.delivered,
      paid_bdt: roundHalfUp(row.paidBdt),
      unpaid_bdt: roundHalfUp(row.unpaidBdt),
      lost_bdt: roundHalfUp(row.lostBdt),
      open_quotes_bdt: roundHalfUp(row.quotesOpenBdt),
    })),
  );
