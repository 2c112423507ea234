import { useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useState } from 'react';
import type { ParamList } from '#/services/names/routes';

type Navigation = NativeStackNavigationProp<ParamList>;

/** Whether a swipe back on an iPhone has uncovered the page: it is in sight then, but gets the focus once it stands still. */
export function useIsSwiped() {
  const navigation = useNavigation<Navigation>();
  const { key } = useRoute();
  const [isSwiped, setIsSwiped] = useState(false);
  useEffect(() => {
    const isChosen = () => {
      const { routes, index } = navigation.getState();
      return routes[index]?.key === key;
    };
    const stops = [navigation.addListener('blur', () => setIsSwiped(false))];
    // A tab moves with the page that holds the tabs.
    for (let at: Navigation | undefined = navigation; at; at = at.getParent<Navigation>()) {
      const isOwn = at === navigation;
      stops.push(
        at.addListener('transitionStart', ({ data }) => {
          // A change between tabs is told as well, but without data, and is never a swipe.
          if (data) setIsSwiped(!data.closing && !navigation.isFocused() && (isOwn || isChosen()));
        }),
      );
    }
    return () => {
      for (const stop of stops) stop();
    };
  }, [navigation, key]);
  return isSwiped;
}
