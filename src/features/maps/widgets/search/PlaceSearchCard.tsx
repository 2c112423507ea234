import { type ReactNode, useRef, useState } from 'react';
import {
  ActivityIndicator,
  type BlurEvent,
  ScrollView,
  StyleSheet,
  type TextInput,
  View,
} from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { SearchTextField } from '#/components/fields/SearchBox';
import { markerShadow } from '#/components/map/Callout';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Marked } from '#/components/words/Marked';
import { Text } from '#/components/words/Text';
import { useWindowHeight } from '#/platform/windowSize';
import type { Place, Suggestion } from '#/services/placeService/client';
import { strings } from '#/services/texts';
import { readableName } from '../../location';
import type { PlaceSearch } from '../../usePlaceSearch';

type PlaceSearchCardProps = {
  search: PlaceSearch;
  placeholder?: string;
  onPick: (place: Place, suggestion: Suggestion) => void;
  onFocus?: () => void;
  /** The field was emptied, or the picked suggestion has no position. */
  onClear?: () => void;
  /** Says so when nothing matches, instead of showing no list. */
  tellsNoMatch?: boolean;
  /** Offered below the empty field. */
  onUseMyLocation?: () => void;
};

/** A search field with its suggestions, laid over the top of a map. */
export function PlaceSearchCard({
  search,
  placeholder = strings('surrounding.searchPlaceholder'),
  onPick,
  onFocus,
  onClear,
  tellsNoMatch,
  onUseMyLocation,
}: PlaceSearchCardProps) {
  const { text, suggestions, isSearching, hasNoMatch } = search;
  const card = useRef<View>(null);
  const input = useRef<TextInput>(null);
  const [isOpen, setIsOpen] = useState(false);
  const maxHeight = useWindowHeight() * 0.3;
  const offersLocation = !text && onUseMyLocation;
  const tellsNone = hasNoMatch && tellsNoMatch;

  // In a browser a row takes the focus before its click, and must still be there for it.
  const closeOnBlur = ({ nativeEvent }: BlurEvent) => {
    const { relatedTarget } = nativeEvent as { relatedTarget?: View };
    if (!relatedTarget || !card.current?.contains(relatedTarget)) setIsOpen(false);
  };
  const closeThen = (action: () => void) => () => {
    setIsOpen(false);
    input.current?.blur();
    action();
  };
  const pick = async (suggestion: Suggestion) => {
    const place = await search.pick(suggestion);
    if (place) onPick(place, suggestion);
    else if (place === null) onClear?.();
  };
  const clear = () => {
    search.setText('');
    onClear?.();
    input.current?.focus();
  };

  return (
    <View ref={card} onBlur={closeOnBlur} style={styles.card}>
      <SearchTextField
        ref={input}
        placeholder={placeholder}
        value={text}
        // The list stays open after the return key; browsers know only the older property.
        submitBehavior="submit"
        blurOnSubmit={false}
        onChangeText={search.type}
        onFocus={() => {
          setIsOpen(true);
          onFocus?.();
        }}
        end={
          isSearching ? (
            <ActivityIndicator size="small" color={tone.accent} />
          ) : text ? (
            <Touch aria-label={strings('surrounding.clearSearch')} onPress={clear}>
              <Glyph name={ICONOGRAPHY.CLOSE} size={14} color={tone.quiet} />
            </Touch>
          ) : undefined
        }
        boxStyle={markerShadow}
      />
      {isOpen && (offersLocation || tellsNone || suggestions.length) ? (
        <ScrollView
          keyboardShouldPersistTaps="always"
          style={[styles.list, { maxHeight }]}
          contentContainerStyle={styles.rows}
        >
          {offersLocation ? (
            <Row onPress={closeThen(onUseMyLocation)}>
              <Glyph name={ICONOGRAPHY.LOCATE} size={20} color={tone.accent} />
              <Text style={styles.locate}>{strings('searchRevamp.useMyLocation')}</Text>
            </Row>
          ) : null}
          {suggestions.map((suggestion, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: names repeat, and the rows keep no state
            <Row key={index} onPress={closeThen(() => pick(suggestion))}>
              <Glyph name={ICONOGRAPHY.MAP_MARKER} size={18} color={tone.faint} />
              <Text numberOfLines={1} style={styles.name}>
                <Marked text={readableName(suggestion.name)} find={text} />
              </Text>
            </Row>
          ))}
          {tellsNone ? (
            <Row>
              <Text style={styles.noMatch}>{strings('searchRevamp.noMatchFound')}</Text>
            </Row>
          ) : null}
        </ScrollView>
      ) : null}
    </View>
  );
}

const Row = ({ onPress, children }: { onPress?: () => void; children: ReactNode }) => (
  <Touch isLarge onPress={onPress} style={styles.row}>
    {children}
  </Touch>
);

const styles = StyleSheet.create({
  card: { position: 'absolute', top: 12, start: 16, end: 16, gap: 4 },
  list: { ...markerShadow, borderRadius: 12, backgroundColor: tone.white },
  /** Hides the first row's line. */
  rows: { marginTop: -1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderColor: tone.line,
  },
  name: { ...fontSize.fontSizeMedium(), flex: 1 },
  locate: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeMedium(), color: tone.accent },
  noMatch: { flex: 1, paddingVertical: 32, textAlign: 'center', color: tone.quiet },
});
