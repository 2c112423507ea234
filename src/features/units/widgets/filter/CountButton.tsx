import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, type StyleProp, type ViewStyle } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { tone } from '#/components/theme/colors';
import { type ChildFilter, queryOf } from '#/domain/units/childFilter';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { CHILD_KINDS, type ChildKind } from '../../kinds';

type CountButtonProps = {
  kind: ChildKind;
  pending: ChildFilter;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Applies a pending filter and says how many it finds. It can be pressed while counting, too. */
export function CountButton({ kind, pending, ...button }: CountButtonProps) {
  const { count: counting, selectCount, texts } = CHILD_KINDS[kind];
  const count = useApp(selectCount);
  const query = queryOf(pending);
  const [last, setLast] = useState<{ query: string; isKnown: boolean }>();
  const { send } = useAnswer(counting.fetch.type, {
    ok: (_, { payload }) => setLast({ query: queryOf(payload.data.param), isKnown: true }),
    failed: (_, { payload }) => setLast({ query: queryOf(payload.data.param), isKnown: false }),
  });
  const ask = useEffectEvent(() => send({ data: { param: pending } }));
  // biome-ignore lint/correctness/useExhaustiveDependencies: each query is counted
  useEffect(() => {
    const timer = setTimeout(() => ask(), counting.delay);
    return () => clearTimeout(timer);
  }, [query, counting]);

  const apply = strings('filter.apply');
  if (last?.query !== query)
    return (
      <Press look="filled" aria-label={apply} {...button}>
        <ActivityIndicator color={tone.white} />
      </Press>
    );
  const counted = count ? strings(texts.show, { count }) : strings(texts.none);
  return <Press look="filled" text={last.isKnown ? counted : apply} {...button} />;
}
