/*
 * Lists the expenses of one month, with a form to add one and a button on each row to delete it.
 * The list comes from the caller as live data, and neither the form nor a row changes it: they
 * write to the store and show the reason if that is refused. The form and every row keep their own
 * busy state and message, so a problem appears where it arose.
 */
import { Trash2 } from "lucide-react";
import { type FormEvent, useState } from "react";
import { useDraftText } from "../../../base/use-draft-state";
import { useBusy } from "../../../lib/hooks";
import { ignoreDoubleTaps } from "../../../lib/ignore-double-taps";
import { roundHalfUp, formatTakaRounded as taka } from "../../../lib/money";
import { sumOf } from "../../../lib/numbers";
import type { Sentence } from "../../../lib/sentence";
import { parseTypedNumber } from "../../../lib/typed-numbers";
import { cutText } from "../../../lib/words";
import { EXPENSE_CATEGORIES, type Expense } from "../../../order/costs";
import type { LiveList } from "../../../platform/live";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { BusyButton } from "../../../widgets/BusyButton";
import { Problem } from "../../../widgets/FormError";
import { Select } from "../../../widgets/Select";
import { TextField } from "../../../widgets/TextField";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { addExpense, deleteExpense } from "./live-expenses";

type MonthlyExpensesProps = { month: string; expenses: LiveList<Expense> };

export function MonthlyExpenses({ month, expenses }: MonthlyExpensesProps) {
  // The sum in the title waits for this, as an unfinished list would read as too little spent.
  const isKnown = !expenses.loading && !expenses.failed;
  const spent = sumOf(expenses.rows, ({ amountBdt }) => amountBdt);
  // The form is keyed by month. Switching months therefore resets category, amount and message, so
  // that an amount typed for one month isn't added to another.
  return (
    <AdminCard title={`Monthly expenses — ${month}${isKnown ? ` · ${taka(spent)}` : ""}`}>
      <ExpenseForm key={month} month={month} />
      <WhenLoaded
        of={expenses}
        failure="Could not load the expenses."
        empty={<p className="text-console-muted">No expenses added for this month.</p>}
      >
        <ul ref={ignoreDoubleTaps} className="divide-y divide-line">
          {expenses.rows.map((expense) => (
            <ExpenseRow key={expense.id} expense={expense} />
          ))}
        </ul>
      </WhenLoaded>
    </AdminCard>
  );
}

function ExpenseForm({ month }: { month: string }) {
  const { busy, run } = useBusy();
  const [category, setCategory] = useState<string>(EXPENSE_CATEGORIES[0]);
  const [amount, setAmount] = useState("");
  // The draft's name contains the month, so each month has its own unfinished note. Category and
  // amount are plain state and are lost with the form.
  const [note, setNote] = useDraftText(`expense ${month}`);
  const [problem, setProblem] = useState<Sentence>("");

  function add(event: FormEvent) {
    event.preventDefault();
    // An amount that can't be read becomes 0 and is refused below. Rounding comes before that
    // test, so "0.4" is refused as well, while "1,099.5" becomes 1,100.
    const amountBdt = roundHalfUp(parseTypedNumber(amount) ?? 0);
    // Written as "not above 0" because this also refuses NaN, which `<= 0` would let through.
    if (!(amountBdt > 0)) return setProblem("Enter an amount.");
    return run(async () => {
      // The month comes from the page and not from today's date, so expenses can be added to past
      // months too. The note is shortened only in what is sent; the box keeps the full text.
      const expense = { month, category, amountBdt, note: cutText(note, 200) };
      const answer = await addExpense(expense);
      // On failure the boxes keep their content, so that the user can press Add again. They are
      // emptied only after the store has accepted the expense, and the category stays for the next
      // one.
      if (!answer.ok) return setProblem(answer.reason);
      setProblem("");
      setAmount("");
      setNote("");
    });
  }

  // The browser's own checks are off, so add alone decides about the amount and its message
  // appears in the form.
  return (
    <form noValidate onSubmit={add} className="my-3 grid gap-2 sm:flex sm:flex-wrap">
      <div className="sm:w-56">
        <Select
          aria-label="Category"
          value={category}
          options={EXPENSE_CATEGORIES.map((name) => [name, name])}
          onChange={setCategory}
        />
      </div>
      <TextField
        aria-label="Amount in taka"
        placeholder="৳ amount"
        inputMode="numeric"
        autoComplete="off"
        value={amount}
        onChange={setAmount}
        className="sm:w-32"
      />
      <TextField
        aria-label="Note"
        placeholder="Note (e.g. Facebook ads October)"
        value={note}
        onChange={setNote}
        className="sm:w-auto sm:min-w-64 sm:grow"
      />
      <BusyButton type="submit" busy={busy} look={`${BUTTON_PRIMARY_CLASS} max-md:h-11`}>
        Add
      </BusyButton>
      <Problem text={problem} className="sm:w-full" />
    </form>
  );
}

/**
 * With busy kept per row, deleting one expense leaves the buttons of the others usable.
 */
function ExpenseRow({ expense: { id, category, note, amountBdt } }: { expense: Expense }) {
  const { busy, run } = useBusy();
  const [problem, setProblem] = useState<Sentence>("");

  const remove = () =>
    run(async () => {
      // A "no" ends the run before anything is written and leaves an earlier message standing.
      if (!window.confirm("Delete this expense?")) return;
      const answer = await deleteExpense(id);
      // The row isn't removed here: it goes when the live list no longer contains it. Success
      // clears the message of an earlier failed attempt.
      setProblem(answer.ok ? "" : answer.reason);
    });

  return (
    <li>
      <div className="flex items-center gap-3">
        <span className="wrap-anywhere min-w-0 grow py-2">
          <b className="text-console-heading">{category}</b>
          {note && ` · ${note}`}
        </span>
        <span className="whitespace-nowrap tabular-nums">{taka(amountBdt)}</span>
        <button
          type="button"
          aria-label={`Delete ${category} expense`}
          disabled={busy}
          onClick={remove}
          className="-mr-3 flex size-11 items-center justify-center text-console-muted hover:text-live disabled:opacity-50"
        >
          <Trash2 size={16} aria-hidden="true" />
        </button>
      </div>
      <Problem text={problem} className="pb-2" />
    </li>
  );
}
