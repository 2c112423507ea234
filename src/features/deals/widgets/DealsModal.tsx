import type { Ref } from 'react';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { PickLine } from '#/components/choices/PickList';
import { ListSheet } from '#/components/sheets/ListSheet';
import type { SheetHandle } from '#/components/sheets/Sheet';
import type { DealsCity } from '#/domain/search/deals';
import { trackEventName } from '#/services/analytics';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { strings } from '#/services/texts';

const SCREEN = { [params.SCREEN_TYPE]: consts.DEALS_LIST_PAGE };

/** A city as a row of a list. */
export const rowOf = ({ id = '', cityId = id, name = '' }: DealsCity) => ({
  id: cityId,
  text: name,
  icon: ICONOGRAPHY.MAP_MARKER,
});

type DealsModalProps = {
  ref: Ref<SheetHandle>;
  cities: readonly DealsCity[];
  chosen: DealsCity;
  onPressLocationItem: (city: DealsCity) => void;
};

/** The cities that have deals. */
export const DealsModal = ({ ref, cities, chosen, onPressLocationItem }: DealsModalProps) => (
  <ListSheet
    ref={ref}
    title={strings('deals.selectCity')}
    rows={cities}
    onShow={() => trackEventName(events.CITY_BOTTOM_DISPLAY, { ...SCREEN, opened: consts.MANUALLY_DEALS })}
    onHide={() => trackEventName(events.CITY_BOTTOM_DISPLAY_CLOSE, SCREEN)}
    draw={city => (
      <PickLine
        row={rowOf(city)}
        isChosen={same(city.cityId ?? '', chosen.cityId ?? '')}
        onPick={() => onPressLocationItem(city)}
      />
    )}
  />
);
