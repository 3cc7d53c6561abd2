/*
 * Lays out the quotation editor as a stack of cards that all work on one builder object. The
 * caller owns that object and passes it in, and nothing here keeps state of its own. The customer
 * card is the exception to the pattern: it gets only the customer and a change handler, which
 * writes back through builder.change. The report callback goes on to the staged items and the
 * lines table.
 */
import { QUOTE_SOURCES } from "../../../older/quotation/quotation";
import { AdminCard } from "../../../staff/kit/AdminCard";
import type { Report } from "../../../staff/kit/DeskNotice";
import { Select } from "../../../widgets/Select";
import { TextField } from "../../../widgets/TextField";
import { EditBanner } from "./EditBanner";
import { LinesTable } from "./LinesTable";
import { OptionsCard } from "./OptionsCard";
import type { QuotationCustomer } from "./quotation-draft";
import { SaveCard } from "./SaveCard";
import { StagedItems } from "./StagedItems";
import type { QuotationBuilderState as Builder } from "./use-quotation-builder";

/**
 * Select is given pairs, and a source serves as both halves of its pair. Without "as const" the
 * pairs would be typed as plain arrays.
 */
const SOURCES = QUOTE_SOURCES.map((source) => [source, source] as const);

type QuotationBuilderProps = {
  builder: Builder;
  report: Report;
};

export const QuotationBuilder = ({ builder, report }: QuotationBuilderProps) => (
  <>
    <EditBanner builder={builder} />
    <CustomerCard
      customer={builder.form.customer}
      onChange={(customer) => builder.change({ customer })}
    />
    <StagedItems builder={builder} report={report} />
    <LinesTable builder={builder} report={report} />
    <div className="grid grid-cols-1 items-start gap-4 lg:grid-cols-[minmax(0,1fr)_24rem]">
      <OptionsCard builder={builder} />
      <SaveCard builder={builder} />
    </div>
  </>
);

type CustomerCardProps = {
  customer: QuotationCustomer;
  onChange: (customer: QuotationCustomer) => void;
};

function CustomerCard({ customer, onChange }: CustomerCardProps) {
  // Builds the value and change handler of one input, to be spread into it. The name is checked
  // against the customer type, so a misspelt field does not compile.
  const field = (name: keyof QuotationCustomer) => ({
    value: customer[name],
    // Passes on a complete customer: a copy in which only this field is replaced, so the other
    // fields keep their text.
    onChange: (text: string) => onChange({ ...customer, [name]: text }),
  });
  return (
    <AdminCard className="grid grid-cols-1 gap-3 p-4 sm:grid-cols-2 lg:grid-cols-3">
      <h2 className="col-span-full text-base text-console-heading">Customer Info</h2>
      <TextField label="Full Name" optional={false} placeholder="Rahim Uddin" {...field("name")} />
      <TextField
        label="Mobile Number"
        optional={false}
        type="tel"
        placeholder="01XXXXXXXXX"
        {...field("mobile")}
      />
      <TextField
        label="Email Address"
        optional={false}
        type="email"
        placeholder="rahim@example.com"
        {...field("email")}
      />
      <TextField
        label="Delivery Address / City"
        placeholder="Dhanmondi, Dhaka"
        {...field("address")}
      />
      <Select label="Source" options={SOURCES} {...field("source")} />
    </AdminCard>
  );
}
