/*
 * Shows who the customer is and offers the next steps: WhatsApp, email or a new quotation. Below
 * that, it warns when other accounts have used the same phone number and links to each. Their keys
 * are encoded for the address, since a key can hold a colon, as in "phone:01711000002".
 */
import { Link } from "react-router";
import { consolePaths, withQuery } from "../../../base/paths";
import { whatsappLink } from "../../../lib/phone";
import { formatDateTime } from "../../../lib/time-text";
import type { Customer360 } from "../../../staff/customer-record";
import { ActionLink } from "../../../staff/kit/ActionLink";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { Notice } from "../../../widgets/Notice";

/** Name, contact details and links. */
export function CustomerHeader({ customer }: { customer: Customer360 }) {
  const { name, phone, email, address, hasAccount, joinedAtMs, isSeller } = customer;
  // Empty texts and false are filtered out before joining, so a missing email leaves no stray dot.
  // A chat customer with just a phone number reads "01711000001 · Chat customer (no website
  // account)".
  const facts = [
    phone,
    email,
    hasAccount
      ? `Account since ${formatDateTime(joinedAtMs)}`
      : "Chat customer (no website account)",
    isSeller && "Also a seller",
  ];
  // The title falls back from the name to the phone number and then to "Customer". The quotation
  // link carries the contact details in its query, so that they needn't be typed again.
  return (
    <>
      <Link
        to={consolePaths.customers}
        className="inline-flex min-h-9 items-center justify-self-start text-console-muted hover:underline pointer-coarse:min-h-11"
      >
        ← Customers
      </Link>
      <AdminPageHeader
        title={name || phone || "Customer"}
        subtitle={<span className="wrap-anywhere">{facts.filter(Boolean).join(" · ")}</span>}
        actions={
          <>
            <ActionLink to={whatsappLink(phone)}>WhatsApp</ActionLink>
            {email && (
              <a href={`mailto:${email}`} className={BUTTON_SECONDARY_CLASS}>
                Email
              </a>
            )}
            <Link
              to={withQuery(consolePaths.quotations, { name, phone, email, address })}
              className={BUTTON_PRIMARY_CLASS}
            >
              New quotation
            </Link>
          </>
        }
      />
      <OtherAccounts others={customer.otherAccounts ?? []} />
    </>
  );
}

/**
 * Other accounts with the same phone number. Staff see them so that money doesn't go to the wrong
 * one.
 */
const OtherAccounts = ({ others }: { others: NonNullable<Customer360["otherAccounts"]> }) =>
  others.length > 0 && (
    <Notice tone="warning">
      More accounts have used this phone number:{" "}
      {others.map(({ key, name, email }, at) => (
        <span key={key}>
          {at > 0 && ", "}
          <Link
            to={consolePaths.customer(encodeURIComponent(key))}
            className="underline underline-offset-2"
          >
            {name || email}
          </Link>
        </span>
      ))}
      . Ask who it is before you give or take money.
    </Notice>
  );
