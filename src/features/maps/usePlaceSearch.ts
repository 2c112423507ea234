import { useState } from 'react';
import { showFailure } from '#/components/notices/outcomes';
import type { FindPlaces, Suggestion } from '#/services/placeService/client';
import { useNewest } from './useNewest';

type Search = { text: string; suggestions: Suggestion[]; isSearching: boolean; hasNoMatch: boolean };

const resting = (text: string): Search => ({ text, suggestions: [], isSearching: false, hasNoMatch: false });

/** The text and suggestions of a place search. Responses and failures that belong to an older text are dropped. */
export function usePlaceSearch(find: FindPlaces, initialText = '') {
  const [search, setSearch] = useState(resting(initialText));
  const begin = useNewest();

  /** Shows a text without searching for it. */
  const setText = (text: string) => {
    begin();
    setSearch(resting(text));
  };

  const type = async (text: string) => {
    if (text === ' ') return;
    if (!text) return setText('');
    const isNewest = begin();
    setSearch(before => ({ ...before, text, isSearching: true }));
    const suggestions = await find(text).catch(() => undefined);
    if (!isNewest()) return;
    // After a failure the text stays: the next letter asks again.
    setSearch({ ...resting(text), suggestions: suggestions ?? [], hasNoMatch: suggestions?.length === 0 });
  };

  /**
   * Resolves to the suggestion's place, or to null when the response has none; to undefined after a failure, or when
   * the user has typed on.
   */
  const pick = async (suggestion: Suggestion) => {
    const isNewest = begin();
    setSearch(before => ({ ...before, isSearching: true }));
    const place = await suggestion.retrieve().then(
      found => found ?? null,
      () => undefined,
    );
    if (!isNewest()) return undefined;
    if (place === undefined) {
      showFailure();
      // They can be picked once more.
      setSearch(before => ({ ...before, isSearching: false }));
    } else setSearch(before => resting(place?.name ?? before.text));
    return place;
  };

  return { ...search, setText, type, pick };
}

export type PlaceSearch = ReturnType<typeof usePlaceSearch>;
