import { useEffect, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { useStore } from 'react-redux';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Input } from '#/components/fields/Input';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { ToolTip } from '#/features/banners/widgets/ToolTip';
import { useSearchCopy } from '#/features/search/state/copies';
import { setSerachedData } from '#/features/session/state/login';
import { device } from '#/platform/device';
import { isRTL } from '#/platform/direction';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { type AppState, useApp, useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { resetSearchedData, saidSearch, searchTypeData } from '../state/text';
import { useShowResults } from '../useShowResults';

const MOST = 200;
/** Browsers would begin before the last sentence. This counts only as the field comes up: later the caret is free. */
const AT_END = device.os === 'web' ? { start: MOST, end: MOST } : undefined;
/** The back end's word for a sentence that it can't read. */
const UNREADABLE = 'Invalid query';

type TextSearchProps = { isNew: boolean; text: string; setText: (text: string) => void };

/** A search in one sentence: the back end reads it, and the results open with what it understood. */
export function TextSearch({ isNew, text, setText }: TextSearchProps) {
  const dispatch = useAppDispatch();
  const store = useStore<AppState>();
  const showResults = useShowResults(isNew);
  const { purpose, apply } = useSearchCopy('results');
  const input = useRef<TextInput>(null);
  const problem = useApp(state => state.textSearchReducer.errorMessage);
  const [isFocused, setIsFocused] = useState(true);

  const keep = () => dispatch(setSerachedData({ searchedText: text, showSearchedTextTab: false }));
  const { busy, send } = useAnswer('textSearchReducer/searchedTextRequest', {
    ok() {
      apply(saidSearch(store.getState().textSearchReducer, purpose));
      keep();
      showResults();
      dispatch(searchTypeData(events.TEXT));
      dispatch(resetSearchedData());
    },
  });
  useEffect(
    () => () => {
      dispatch(resetSearchedData());
    },
    [dispatch],
  );

  const search = () => {
    dispatch(resetSearchedData());
    keep();
    send({ params: { question: text } });
    trackEventName(consts.SEARCH, { search_sub_type: events.TEXT, search_query: text });
  };
  const clear = () => {
    setText('');
    trackEventName(events.CLEAR_CLICKED, { placement: events.TEXT });
    input.current?.focus();
  };
  const isEmpty = text.trim() === '';

  return (
    <View style={[styles.panel, !isFocused && styles.low]}>
      {problem ? (
        <ToolTip
          hideToolTip
          showTooltipWithCross
          toolTipMsg={problem === UNREADABLE ? strings('searchText.invalidQuery') : problem}
          infoContainer={styles.anchor}
        />
      ) : null}
      <View style={[styles.box, isFocused && styles.focused]}>
        <Input
          ref={input}
          autoFocus
          selection={AT_END}
          multiline
          numberOfLines={3}
          maxLength={MOST}
          editable={!busy}
          enterKeyHint="search"
          blurOnSubmit
          onSubmitEditing={() => isEmpty || search()}
          value={text}
          onChangeText={setText}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          placeholder={strings('searchText.placeHolderText')}
          aria-label={strings('searchText.placeHolderText')}
          style={styles.input}
        />
        <View style={styles.row}>
          <Press
            look="link"
            text={strings('EWallet.clear')}
            disabled={isEmpty || busy}
            onPress={clear}
            style={styles.clear}
          />
          <Text style={[styles.count, text.length >= MOST && styles.full]}>{`${text.length}/${MOST}`}</Text>
          <Press
            look="filled"
            aria-label={strings('searchRevamp.search')}
            disabled={isEmpty}
            busy={busy}
            onPress={search}
            style={styles.send}
          >
            {busy ? null : (
              <Picture source={ICONOGRAPHY.ARROW_RIGHT_2} size={20} tint={tone.white} mirror="rtl" />
            )}
          </Press>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { paddingHorizontal: 16, paddingVertical: 12 },
  /** Without the keyboard it stands clear of the phone's lower edge. */
  low: { paddingBottom: Math.max(device.insets.bottom, 12) },
  anchor: { alignSelf: 'stretch' },
  box: {
    padding: 8,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: tone.edge,
    backgroundColor: tone.white,
  },
  focused: { borderColor: tone.accent },
  input: {
    flexGrow: 0,
    flexBasis: 'auto',
    minHeight: isRTL() ? 60 : 50,
    maxHeight: 150,
    paddingHorizontal: 8,
    paddingVertical: 6,
    lineHeight: 24,
    textAlignVertical: 'top',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  clear: { minHeight: 44, paddingHorizontal: 8 },
  count: { ...fontSize.fontSizeSmall(), flex: 1, textAlign: 'right', color: tone.quiet },
  full: { color: tone.red },
  send: { width: 44, minHeight: 44, paddingHorizontal: 0, borderRadius: 22 },
});
