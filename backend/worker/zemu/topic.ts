import type { OrderDraft } from "../../../src/chat/inbox/inbox-thread";
import type { KnowledgeContent } from "../../../src/chat/inbox/knowledge";
import type { Bilingual } from "../../../src/lib/sentence";
import type { Store } from "../../store";

export type Said = Bilingual & {
  /** What the team should look at as well. */
  alert?: string;
};

export type Question = {
  text: string;
  /** What the customer has written before. */
  earlier: string;
  store: Store;
  now: number;
  /** Whose orders may be told of: an account, or a phone for which the channel itself vouches. */
  customer?: { uid: string | null; phoneKey: string | null };
  /** What the conversation comes to, if it comes to an order. */
  order?: OrderDraft;
  /** Whether they can send a picture where they write. */
  takesPictures?: boolean;
  /** What the team has taught; all that is live unless given. */
  knowledge?: readonly KnowledgeContent[];
};

export type Topic = {
  /** As `anyPhrase` reads them: English, Bengali, and Bengali typed on an English keyboard. */
  asks: readonly string[] | ((question: Question) => boolean);
  says: Bilingual | ((question: Question) => Said);
  /** Why Zemu can't settle it: the team reads this, and answers. */
  forTeam?: string;
  /** Something went wrong: it is kept as a ticket until somebody has settled it. */
  isComplaint?: true;
};

/** A topic that the help pages know too: there the English answer is found, this or a closer one. */
export type HelpTopic = {
  asks: readonly string[];
  /** The question of the help page that most people mean. */
  help: string;
  bn: string;
};
