import { Activity, type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { DOUBLE_TAP } from '#/components/buttons/Touch';
import { Layer } from '#/platform/Layer';
import { leadReader } from '#/platform/reader';
import { emit } from '#/services/bus';
import { routes, type TabRoute } from '#/services/names/routes';
import { strings } from '#/services/texts';
import type { AppStore } from '#/state/store';
import { Arrival } from './Arrival';
import { BottomBarSheet } from './BottomBarSheet';
import { ENTRIES, TabBar } from './TabBar';
import { trackTabPress } from './tabs';

type BarFrameProps = {
  /** The index of the open tab; -1 on a page that is none of them. */
  chosen: number;
  /** Called for every entry but the plus, which opens a sheet over the page. */
  onChoose: (name: TabRoute, index: number) => void;
  /** Leads back to what somebody is filling in beneath. */
  onGoOn?: () => void;
  /** The page asks for nothing meanwhile. */
  rests?: boolean;
  children: ReactNode;
};

/** A page with the bar of the tabs along its foot. */
export function BarFrame({ chosen, onChoose, onGoOn, rests, children }: BarFrameProps) {
  const store = useStore() as AppStore;
  const plus = useRef<View>(null);
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const openedAt = useRef(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever leaves the tab leaves its sheet too
  useEffect(() => {
    setIsSheetOpen(false);
    openedAt.current = Date.now();
  }, [chosen]);

  const choose = (index: number) => {
    const name = ENTRIES[index]?.name;
    if (!name) return;
    trackTabPress(store, name);
    const isPlus = name === routes.BOTTOM_PLUS_ICON;
    setIsSheetOpen(isPlus);
    if (isPlus) return;
    onChoose(name, index);
    // The tap that closes the plus sheet leads back to the list, as does the second one of a double tap that opened the tab.
    if (index === chosen && !isSheetOpen && Date.now() - openedAt.current > DOUBLE_TAP)
      emit('TAB_AGAIN', undefined);
  };
  const closeSheet = () => {
    setIsSheetOpen(false);
    leadReader(plus.current);
  };
  return (
    <View style={styles.frame}>
      {/* The plus sheet leaves only the bar in use. */}
      <View aria-hidden={isSheetOpen} style={styles.frame}>
        <Layer isCovered={isSheetOpen}>
          <Activity mode={rests ? 'hidden' : 'visible'}>{children}</Activity>
          {onGoOn ? (
            <Press
              look="soft"
              icon={ICONOGRAPHY.EDIT}
              text={strings('navigation.goOn')}
              onPress={onGoOn}
              style={styles.goOn}
            />
          ) : null}
        </Layer>
      </View>
      <TabBar plus={plus} chosen={isSheetOpen ? -1 : chosen} onChoose={choose} />
      {/* The bar may come back under a button that closed the page above. */}
      <Arrival />
      {isSheetOpen ? <BottomBarSheet onClose={closeSheet} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  goOn: { borderRadius: 0, borderWidth: 0, borderTopWidth: 1 },
});
