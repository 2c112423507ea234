export type Text = [en: string, ar: string];

/** A page of plain text on the marketplace's web site. */
export interface Article {
  title: Text;
  sections: [title: Text, text: Text][];
}
