import type { ListingRecord } from '#/domain/listing/listingRecord';

/** A listing, or projects that stand side by side. */
export type Row = ListingRecord | readonly ListingRecord[];

export const isProjectGroup = (row: Row): row is readonly ListingRecord[] => Array.isArray(row);
const isProject = ({ propertyInfo, projectInfo }: ListingRecord) => !propertyInfo && Boolean(projectInfo);

const groups = new WeakMap<ListingRecord, readonly ListingRecord[]>();
/** Made once, so that it is not drawn anew with each page that comes. Events tell which one of the list it is. */
function groupOf(projects: readonly ListingRecord[], cCount: number) {
  const [first] = projects as [ListingRecord];
  const held = groups.get(first);
  if (held?.length === projects.length && held[0]?.cCount === cCount) return held;
  const group = projects.map(project => ({ ...project, cCount }));
  groups.set(first, group);
  return group;
}

/** The rows that listings make: projects that follow each other share one. */
export function rowsOf(listings: readonly ListingRecord[]): Row[] {
  const rows: Row[] = [];
  let count = 0;
  for (let at = 0; at < listings.length; ) {
    let end = at;
    while (end < listings.length && isProject(listings[end] as ListingRecord)) end++;
    if (end - at > 1) {
      rows.push(groupOf(listings.slice(at, end), ++count));
      at = end;
    } else rows.push(listings[at++] as ListingRecord);
  }
  return rows;
}
