/*
 * Sends a seller's auction action to the server operation and gives back a Result, with a
 * bilingual message to fall back on.
 */
import type { Result } from "../lib/result";
import { callOperation } from "../platform/operations";
import type { SellerTool } from "./operations";

/**
 * Marked repeatable, so an action added to SellerTool must bear being run twice.
 */
export const runAuctionSellerTool = (tool: SellerTool): Promise<Result<unknown>> =>
  callOperation("auctionSellerTool", tool, {
    tag: "[v4 auction] seller tool failed:",
    fallback: {
      en: "Couldn't save. Check your connection and try again.",
      bn: "সেভ করা যায়নি। ইন্টারনেট সংযোগ দেখে আবার চেষ্টা করুন।",
    },
    isRepeatable: true,
  });
