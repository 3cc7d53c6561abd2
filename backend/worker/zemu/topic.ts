import type { OrderDraft } from "../../../src/chat/inbox/inbox-thread";
import type { KnowledgeContent } from "../../../src/chat/inbox/knowledge";
import type { Bilingual } from "../../../src/lib/sentence";
import type { Store } from "../../store";

export type TopicAnswer = Bilingual & {
  /** What the team should check as well. */
  alert?: string;
};

export type Question = {
  text: string;
  /** The customer's earlier messages. */
  earlier: string;
  store: Store;
  now: number;
  /**
   * The customer whose orders may be mentioned: identified by account, or by a phone number that
   * the channel has verified.
   */
  customer?: { uid: string | null; phoneKey: string | null };
  /** The order draft from the conversation. */
  order?: OrderDraft;
  /** Whether the channel lets customers send pictures. */
  takesPictures?: boolean;
  /** Knowledge entries; by default, all that are live. */
  knowledge?: readonly KnowledgeContent[];
};

export type Answer = {
  language: keyof Bilingual;
  text: string;
  /** Why the team has to answer. */
  forTeam?: string | undefined;
  /** What the team should check, although this already answers the question. */
  alert?: string | undefined;
  isComplaint?: boolean | undefined;
  /** It may miss what was meant, so the team should see the question, too. */
  isOpen?: boolean;
  /** Why a team member must read the answer first. */
  toApprove?: string;
  /** Ids of the recommended products. */
  goods?: string[];
  /** "small talk" is left out when there is a question to answer. */
  kind: "known" | "small talk" | "unknown";
};

export type Topic = {
  /** Its name in `EXAMPLE_QUESTIONS`. */
  name?: string;
  /**
   * Phrases for `anyPhrase`, in English, Bengali, and Bengali typed on an English keyboard. Without
   * them, only examples lead to the topic.
   */
  asks?: readonly string[] | ((question: Question) => boolean);
  says: Bilingual | ((question: Question) => TopicAnswer);
  /** Why the team must answer, in words for the team. */
  forTeam?: string;
  /** The topic doesn't fit a text with one of these phrases. */
  unless?: readonly string[];
  /** A complaint opens a ticket. */
  isComplaint?: true;
};

/** An answer without conditions. */
export type HelpTopic = {
  /** The question on the help pages with the same answer. */
  help?: string;
  /** Replaces the help page's answer where a chat needs another one. */
  says?: Partial<Bilingual> | ((question: Question) => Bilingual | null);
  /** The page where the customer can do what they ask about. */
  page?: string;
};
