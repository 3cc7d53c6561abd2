/*
 * Takes a typed phone number and moves to the customer page with it. Nothing is looked up here:
 * the digits are handed to that page, so the number need not belong to anybody in the list.
 */
import { useState } from "react";
import { useNavigate } from "react-router";
import { consolePaths } from "../../../base/paths";
import { digitsOf } from "../../../lib/phone";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { TextField } from "../../../widgets/TextField";

/**
 * Counted after everything but the digits is gone, so spaces and dashes don't help to reach it.
 * The number in the placeholder has 11 digits and passes.
 */
const LEAST_DIGITS = 10;

/** Opens the customer page for any phone number. */
export function PhoneLookup() {
  const navigate = useNavigate();
  const [typed, setTyped] = useState("");
  const phone = digitsOf(typed);
  const isWhole = phone.length >= LEAST_DIGITS;
  return (
    <AdminCard className="p-4 lg:border-0 lg:bg-transparent lg:p-0">
      <form
        className="grid gap-2 lg:flex lg:items-center lg:gap-4"
        onSubmit={(event) => {
          // Keeps the browser from submitting the form itself, which would reload the page.
          event.preventDefault();
          // The path holds the fixed word "lookup", and the number travels in the navigation
          // state, so it does not appear in the address. The length is tested here as well as on
          // the button, so a short number never leads to a move.
          if (isWhole) navigate(consolePaths.customer("lookup"), { state: { phone } });
        }}
      >
        <div className="flex flex-wrap items-end gap-2 lg:items-center">
          <div className="min-w-0 flex-1 basis-40">
            <TextField
              label="Find a customer by phone"
              isInline
              type="tel"
              placeholder="01712-345678"
              autoComplete="off"
              value={typed}
              onChange={setTyped}
            />
          </div>
          <button
            type="submit"
            disabled={!isWhole}
            className={`${BUTTON_PRIMARY_CLASS} max-md:h-11`}
          >
            Show history
          </button>
        </div>
        <div className="grid gap-2 text-console-muted text-xs lg:gap-0">
          <p>
            Every order (website, Messenger, WhatsApp, phone, office), older orders, every chat and
            quotation for that number.
          </p>
          <p>Works for chat-only customers too, even before their first order.</p>
        </div>
      </form>
    </AdminCard>
  );
}
