import { useState } from 'react';
import type { Id } from '#/domain/listing/listingRecord';
import { NEARBY_PAGE_SIZE } from '#/features/listings/state/lists';
import { fetchNearByProperties, type Listings, marked } from '#/features/listings/state/similar';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { params } from '#/services/names/params';
import { useAnswer } from '#/state/answers';

type Loaded = Listings & { distance?: number; page?: number; ended?: boolean };

/**
 * The listings within `distance` kilometres of a listing, page by page. Its section and its full list hold different
 * pages, so each keeps the responses to its own requests.
 */
export function useNearby(property_id: Id, distance: number, first?: Listings) {
  const [loaded, setLoaded] = useState<Loaded | undefined>(first && { ...first, distance, page: 0 });
  const [failed, setFailed] = useState(false);
  const { busy, send } = useAnswer(fetchNearByProperties.type, {
    ok(body, { payload }) {
      const { page, distance } = payload.data.nearByPropertyData;
      const response = marked(body, params.YES_NEARBY);
      const rows = response.properties ?? [];
      setLoaded(before => {
        const held = (page && before?.properties) || [];
        // New listings on top push known ones into later pages.
        const added = rows.filter(({ id }) => !held.some(row => same(row.id, id)));
        return {
          ...(page ? before : response),
          properties: [...held, ...added],
          distance,
          page,
          ended: rows.length === 0,
        };
      });
    },
    failed: () => setFailed(true),
  });
  const load = (page: number) => {
    setFailed(false);
    const view = consts.MAP_VIEW_MOBILE;
    send({ data: { nearByPropertyData: { property_id, view, distance, page, pageSize: NEARBY_PAGE_SIZE } } });
  };
  const found = loaded?.distance === distance ? loaded : undefined;
  const rows = found?.properties ?? [];
  return {
    found,
    rows,
    busy,
    failed,
    ended: found?.ended,
    restart: () => load(0),
    more() {
      if (!busy && !found?.ended) load(found ? (found.page ?? 0) + 1 : 0);
    },
  };
}
