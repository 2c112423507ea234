import { useState } from 'react';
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
    setSearch(suggestions ? { ...resting(text), suggestions, hasNoMatch: !suggestions.length } : resting(''));
  };

  /**
   * Resolves to the suggestion's place, or to null when the response has none; to undefined after a failure, or when
   * the user has typed on.
   */
  const pick = async (suggestion: Suggestion) => {
    const isNewest = begin();
    setSearch(before => ({ ...resting(before.text), isSearching: true }));
    const place = await suggestion.retrieve().then(
      found => found ?? null,
      () => undefined,
    );
    if (!isNewest()) return undefined;
    setSearch(before => resting(place?.name ?? before.text));
    return place;
  };

  return { ...search, setText, type, pick };
}

export type PlaceSearch = ReturnType<typeof usePlaceSearch>;
