export interface PlaceSuggestion {
  /** The place id. */
  Key: string;
  /** The address in one line. */
  Value: string;
}

export interface AddressPart {
  /** What the part is, the most precise word first: "locality", "political". */
  Types: string[] | null;
  LongName: string | null;
}
