/** Makes a field of a line narrow enough for the twelve columns of a wide window. */
export const LINE_FIELD =
  "min-w-0 xl:[&_:is(input,select,textarea)]:px-1.5 xl:[&_:is(input,select,textarea)]:text-xs xl:[&_:is(input,select)]:h-8";
