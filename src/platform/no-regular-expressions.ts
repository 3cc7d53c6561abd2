/**
 * An empty class, so importing RE2JS brings in no matching code.
 */
export class RE2JS {}
