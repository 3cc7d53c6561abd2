/*
 * Picks the editor's starting point from the route: with an id, the saved quotation is loaded
 * first, and without one the editor opens at once. A new quotation is filled from a copy in the
 * router state or, failing that, from the default state plus customer details in the query string.
 * Both paths end in the same QuoteStudio, which gets the master pricing and today's yen rate.
 */
import { useEffect, useState } from "react";
import { Link, useLocation, useParams } from "react-router";
import { consolePaths } from "../../../base/paths";
import { asRecord } from "../../../lib/records";
import type { Result } from "../../../lib/result";
import { cutText } from "../../../lib/words";
import { callOperation } from "../../../platform/operations";
import { useEffectiveYenRate, useMasterPricing } from "../../../pricing/stored-pricing";
import type { StudioQuoteRecord } from "../../../quotation/operations";
import { defaultStudioState, STUDIO_QUOTE } from "../../../quotation/studio-quote";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { LoadingRing } from "../../../staff/kit/LoadingRing";
import { useSectionAccess } from "../../../staff/section-access";
import { Problem } from "../../../widgets/FormError";
import { Notice } from "../../../widgets/Notice";
import { QuoteStudio } from "./QuoteStudio";

/** Staff write a quotation for items from Japan. */
export function AdminQuoteStudioPage() {
  const { id } = useParams();
  // The key remounts StoredQuotation when the id changes. Its answer state isn't cleared by the
  // effect, so without the key the previous quotation would stay on screen under the new id until
  // the next answer came.
  return id ? <StoredQuotation key={id} id={id} /> : <NewQuotation />;
}

/** Customer details that another page has passed in the address. */
function customerIn(search: string) {
  const query = new URLSearchParams(search);
  // A missing parameter becomes an empty string, and a long one is cut to 200 characters because
  // anyone can type into the address.
  const read = (field: string) => cutText(query.get(field) ?? "", 200);
  return {
    name: read("name"),
    phone: read("phone"),
    address: read("address"),
    email: read("email"),
  };
}

function NewQuotation() {
  const { search, state } = useLocation();
  const { rate } = useEffectiveYenRate();
  const { pricing } = useMasterPricing();
  const { canManage } = useSectionAccess("marketplace");
  // Router state is null when the page is opened directly, so it goes through asRecord before copy
  // is read from it.
  const { copy } = asRecord(state);
  // A copy wins over the query string: customerIn isn't called then, and the customer comes from
  // the copy. The copy is untyped router state, so STUDIO_QUOTE turns it into a quotation state
  // first.
  return (
    <AdminFrame title="New quotation">
      {!canManage && (
        <Notice tone="warning">Your account may not make or change quotations.</Notice>
      )}
      <QuoteStudio
        start={
          copy ? STUDIO_QUOTE(copy) : { ...defaultStudioState(rate), customer: customerIn(search) }
        }
        isCopy={Boolean(copy)}
        pricing={pricing}
        todaysRate={rate}
      />
    </AdminFrame>
  );
}

function StoredQuotation({ id }: { id: string }) {
  const { rate } = useEffectiveYenRate();
  const { pricing, ready } = useMasterPricing();
  // Null means that no answer has come yet, which is different from an answer with ok set to
  // false.
  const [answer, setAnswer] = useState<Result<StudioQuoteRecord> | null>(null);
  useEffect(() => {
    // Cleared on unmount or when the id changes, so that a late answer for an earlier id can't
    // replace the current one.
    let isShown = true;
    const fallback = "Could not open this quotation.";
    callOperation("loadStudioQuote", { id }, { fallback, isRead: true }).then(
      (loaded) => isShown && setAnswer(loaded),
    );
    return () => {
      isShown = false;
    };
  }, [id]);

  // The editor mounts only when the record and the pricing are both there. A loaded record without
  // ready pricing falls through to the loading card below.
  if (answer?.ok && ready) {
    const { data } = answer;
    return (
      <AdminFrame title={`Quotation ${data.quoteNumber}`}>
        <QuoteStudio
          start={data.state}
          stored={{ id, ...data }}
          pricing={pricing}
          todaysRate={rate}
        />
      </AdminFrame>
    );
  }
  // The comparison with false matters: a null answer gives undefined and shows the ring, and only
  // a real failure shows the reason and the way back to the list.
  return (
    <AdminFrame title="Quotation">
      <AdminCard className="grid justify-items-center gap-4 p-8 text-center">
        {answer?.ok === false ? (
          <>
            <Problem text={answer.reason} />
            <Link to={consolePaths.quoteLeads} className={BUTTON_SECONDARY_CLASS}>
              All quotations
            </Link>
          </>
        ) : (
          <>
            <LoadingRing className="text-console-faint" />
            <p>Opening quotation…</p>
          </>
        )}
      </AdminCard>
    </AdminFrame>
  );
}
