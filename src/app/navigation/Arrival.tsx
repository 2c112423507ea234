import { useIsFocused, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useState } from 'react';
import { TapShield } from '#/components/pages/TapShield';
import type { ParamList } from '#/services/names/routes';

type Navigation = NativeStackNavigationProp<ParamList>;

/**
 * A page that comes or comes back may have a button at the place that was tapped. One that a swipe back on an iPhone
 * uncovers gets the focus only once it stands still: there the next touch is meant for it.
 */
export function Arrival() {
  const navigation = useNavigation<Navigation>();
  const isFocused = useIsFocused();
  const [isSwiped, setIsSwiped] = useState(false);
  useEffect(() => {
    const stops: (() => void)[] = [];
    // A tab moves with the page that holds the tabs.
    for (let at: Navigation | undefined = navigation; at; at = at.getParent<Navigation>())
      stops.push(
        at.addListener('transitionStart', ({ data }) => {
          // A change between tabs is told as well, but without data, and is never a swipe.
          if (data) setIsSwiped(!data.closing && !navigation.isFocused());
        }),
      );
    return () => {
      for (const stop of stops) stop();
    };
  }, [navigation]);
  return isFocused && !isSwiped ? <TapShield /> : null;
}
