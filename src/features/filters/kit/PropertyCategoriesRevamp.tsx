import { type ReactNode, type RefObject, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { priceSteps, type Range, wholeRange } from '#/domain/search/filters';
import { propertyStatusData } from '#/domain/search/filterTables';
import { selectSearch } from '#/features/search/selectors';
import { useSearchCopy } from '#/features/search/state/copies';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { strings, type TextKey } from '#/services/texts';
import { useApp } from '#/state/actions';
import { bedroomWord, chosenBedrooms, typesText } from '../widgets/quick/labels';
import {
  BEDROOM_POSITION,
  BUDGET_POSITION,
  PROPERTY_STATUS_POSITION,
  PROPERTY_TYPE_POSITION,
  useWidgetBar,
} from '../widgets/quick/useWidgetBar';
import { type BarWidget, WidgetBar } from '../widgets/quick/WidgetBar';
import { MapFilter } from './MapFilter';

type PropertyCategoriesRevampProps = {
  /** Opens the whole filter page. */
  filterHandler: () => void;
  /** How many filters are set. */
  noOfFilterSelected?: number;
  /** Stands first in the row: the chosen place. */
  child?: ReactNode;
  /** With 1 the way to the filter page stands in the row too. */
  containerBorder?: number;
  /** How far the page below has been scrolled; the way to the filter page fades with it. */
  topHeaderOffsetY?: SharedValue<number>;
  /** Whoever sets it closes the open panel. */
  filterOpen?: RefObject<boolean>;
  isProjectOnlySRP?: boolean;
  /** As events tell it. */
  screenName?: string;
};

/** Prices that leave nothing out, whether one buys or rents. */
function isAnyPrice([min, max]: Range) {
  const [buy, rent] = [consts.PROPERTY_BUY, consts.PROPERTY_RENT].map(to => wholeRange(priceSteps(to)));
  return min === buy?.[0] && (max === buy[1] || max === rent?.[1]);
}

const SCROLLED = [0, 12, 24, 36, 40, 45, 48];

/** Quick filters above results: buy or rent, type, bedrooms and budget, and the way to all others. */
export function PropertyCategoriesRevamp({
  filterHandler,
  noOfFilterSelected = 0,
  child,
  containerBorder = 1,
  topHeaderOffsetY,
  filterOpen,
  isProjectOnlySRP = false,
  screenName,
}: PropertyCategoriesRevampProps) {
  const { purpose, category, choice } = useSearchCopy('projects');
  const purchaseOption = useApp(state => selectSearch(state).purchaseOption);
  const { widgetStatus, setWidgetStatus, onWidgetPress, closeFilter } = useWidgetBar();

  const obey = useEffectEvent(() => {
    if (!filterOpen?.current) return;
    filterOpen.current = false;
    closeFilter();
  });
  useEffect(() => obey());

  const status = isProjectOnlySRP ? purpose : purchaseOption;
  const statusOption = propertyStatusData.find(({ id }) => same(id, status)) ?? propertyStatusData[0];
  const hasBedrooms = isProjectOnlySRP || category === consts.RESIDENTIAL;
  const widgets: (BarWidget | false)[] = [
    {
      position: PROPERTY_STATUS_POSITION,
      text: strings(statusOption?.propertyTitle as TextKey),
      isApplied: true,
    },
    {
      position: PROPERTY_TYPE_POSITION,
      text: typesText(choice.propertyType),
      isApplied: choice.propertyType.some(({ selected }) => selected),
    },
    hasBedrooms && {
      position: BEDROOM_POSITION,
      text: chosenBedrooms(choice.bedrooms, bedroomWord),
      isApplied: choice.bedrooms.some(({ selected }) => selected),
    },
    {
      position: BUDGET_POSITION,
      text: strings('newfilter.budget'),
      isApplied: !isAnyPrice(choice.propertyPrice),
    },
  ];
  const collapse = useAnimatedStyle(() => ({
    marginStart: interpolate(
      topHeaderOffsetY?.get() ?? 0,
      SCROLLED,
      [0, -8, -16, -24, -32, -40, -45],
      'clamp',
    ),
  }));
  const fade = useAnimatedStyle(() => ({
    opacity: interpolate(topHeaderOffsetY?.get() ?? 0, SCROLLED, [1, 1, 0.8, 0.7, 0.4, 0.3, 0], 'clamp'),
  }));
  return (
    <WidgetBar
      widgets={widgets.filter(widget => widget !== false)}
      widgetStatus={widgetStatus}
      onPress={onWidgetPress}
      before={
        <Animated.View style={[styles.before, collapse]}>
          {child}
          {containerBorder === 1 ? (
            <Animated.View style={fade}>
              <Touch
                onPress={() => {
                  filterHandler();
                  closeFilter();
                }}
                style={styles.filters}
              >
                <Glyph name={ICONOGRAPHY.FILTER} size={16} color={tone.ink} />
                <Text style={styles.text}>{strings('filter.filters')}</Text>
                {noOfFilterSelected > 0 ? (
                  <View style={styles.badge}>
                    <Text style={styles.number}>{noOfFilterSelected}</Text>
                  </View>
                ) : null}
              </Touch>
            </Animated.View>
          ) : null}
        </Animated.View>
      }
      panel={
        <MapFilter
          widgetStatus={widgetStatus}
          setWidgetStatus={setWidgetStatus}
          screenName={screenName}
          isProjectOnlySRP={isProjectOnlySRP}
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  before: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  filters: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 40,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: tone.edge,
  },
  text: { ...fonts.fontFamilyMedium(), color: tone.ink },
  badge: {
    minWidth: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tone.accent,
  },
  number: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeSmall(), color: tone.white },
});
