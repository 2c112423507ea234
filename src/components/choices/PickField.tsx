import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Field, type FieldProps } from '#/components/fields/Field';
import { SearchTextField } from '#/components/fields/SearchBox';
import { ListSheet } from '#/components/sheets/ListSheet';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { useWindowHeight } from '#/platform/windowSize';
import type { Id } from '#/services/formats';
import { same } from '#/services/formats';
import { getUniqueData } from '#/services/operators';
import { strings } from '#/services/texts';
import { PickLine, PickList } from './PickList';

/** `isTitle` marks a heading for the options after it; only a list with a search has headings. */
export type PickOption = { id: Id; name: string; isTitle?: boolean };

export type PickFieldProps<Option> = Pick<
  FieldProps,
  'label' | 'placeholder' | 'error' | 'look' | 'style' | 'testID'
> & {
  options?: readonly Option[];
  chosen?: Id | null;
  onChoose: (option: Option) => void;
  /** The sheet's title; the label by default. */
  title?: string;
  /** The placeholder of the sheet's search field; without it there is no search. */
  search?: string;
  disabled?: boolean;
};

/** A field whose value is picked from a list in a sheet. */
export function PickField<Option extends PickOption>({
  options = [],
  chosen,
  onChoose,
  title,
  search,
  disabled,
  ...field
}: PickFieldProps<Option>) {
  const sheet = useRef<SheetHandle>(null);
  const [typed, setTyped] = useState('');
  const windowHeight = useWindowHeight();
  const open = () => {
    Keyboard.dismiss();
    sheet.current?.open();
  };
  const choose = (option: Option) => {
    sheet.current?.close();
    // A form empties what depends on a choice, such as the districts of a city.
    if (!same(option.id, chosen)) onChoose(option);
  };
  const picked = options.find(({ id, isTitle }) => !isTitle && same(id, chosen));
  const heading = title ?? field.label;
  return (
    <>
      <Field {...field} value={picked?.name ?? ''} onPress={open} editable={!disabled} />
      {search ? (
        <Sheet
          ref={sheet}
          title={heading}
          height={windowHeight * 0.9}
          isUntouched={!typed}
          onHide={() => setTyped('')}
        >
          <Search
            options={options}
            chosen={chosen}
            onChoose={choose}
            search={search}
            typed={typed}
            onType={setTyped}
          />
        </Sheet>
      ) : (
        <ListSheet
          ref={sheet}
          title={heading}
          height={options.length > 8 ? windowHeight * 0.6 : undefined}
          rows={options}
          startsAt={picked}
          draw={option => (
            <PickLine row={rowOf(option)} isChosen={option === picked} onPick={() => choose(option)} />
          )}
        />
      )}
    </>
  );
}

const rowOf = <Option extends PickOption>(option: Option) => ({ id: option.id, text: option.name, option });

type Section<Option> = { title?: string; rows: { id: Id; text: string; option: Option }[] };

/** An option may stand under two headings; the search lists it once. */
function sectionsOf<Option extends PickOption>(
  options: readonly Option[],
  isSearching: boolean,
): Section<Option>[] {
  if (isSearching) return [{ rows: getUniqueData(options.filter(({ isTitle }) => !isTitle)).map(rowOf) }];
  const sections: Section<Option>[] = [{ rows: [] }];
  const listed = new Set<string>();
  for (const option of options) {
    const id = listed.has(String(option.id)) ? `${option.id} ${sections.length}` : option.id;
    if (option.isTitle) sections.push({ title: option.name, rows: [] });
    else {
      sections.at(-1)?.rows.push({ ...rowOf(option), id });
      listed.add(String(id));
    }
  }
  return sections;
}

function Search<Option extends PickOption>({
  options = [],
  chosen,
  onChoose,
  search,
  typed,
  onType,
}: PickFieldProps<Option> & { typed: string; onType: (text: string) => void }) {
  return (
    <View style={styles.fill}>
      <SearchTextField
        autoFocus
        maxLength={40}
        placeholder={search}
        value={typed}
        onChangeText={onType}
        style={styles.search}
      />
      <PickList<Section<Option>['rows'][number]>
        sections={sectionsOf(options, typed !== '')}
        find={typed}
        chosen={chosen == null ? [] : [chosen]}
        none={strings('app.noDataFound')}
        onPick={({ option }) => onChoose(option)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  search: { marginHorizontal: 16, marginBottom: 8 },
});
