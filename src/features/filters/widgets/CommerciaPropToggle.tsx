import { View } from 'react-native';
import { SwitchButton } from '#/components/choices/SwitchButton';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';

type CommerciaPropToggleProps = {
  category: string;
  setCategory: (category: string) => void;
  /** Where it stands, for its event. */
  placement?: string;
};

/** Shops and offices in place of homes. */
export const CommerciaPropToggle = ({
  category,
  setCategory,
  placement = events.QUICK_FILTER_APPLIED,
}: CommerciaPropToggleProps) => (
  <View testID={testIds.rootViewCommercialToggle}>
    <SwitchButton
      title={strings('filter.commercialPropertiesOnly')}
      textPosition="left"
      isSwitchToggle={category === consts.COMMERCIAL}
      returnedValue={status => {
        trackEventName(events.VIEW_COMMERCIAL_PROP, {
          screen_type: consts.SRP_LIST_PAGE,
          status,
          placement,
        });
        setCategory(status ? consts.COMMERCIAL : consts.RESIDENTIAL);
      }}
    />
  </View>
);
