import type { ReactNode } from 'react';
import { again } from '#/components/buttons/again';
import { Notice } from '#/components/notices/Notice';
import { Skeleton } from '#/components/skeletons/Skeleton';
import { bar, shimmer, times } from '#/components/skeletons/shapes';
import { strings } from '#/services/texts';

/** A list that a hook has asked for. */
export type Asked<Row> = { found?: readonly Row[]; hasFailed: boolean; retry: () => void };
type AwaitedProps<Row> = { list: Asked<Row>; children: (found: readonly Row[]) => ReactNode };

/** Draws a list once it is there; until then what is coming, or a way to ask again. */
export function Awaited<Row>({ list: { found, hasFailed, retry }, children }: AwaitedProps<Row>) {
  if (hasFailed)
    return <Notice look="problem" text={strings('app.somethingWentWrong')} action={again(retry)} />;
  return found ? children(found) : <Skeleton tree={WAITING} />;
}

const WAITING = shimmer(times(4, bar('70%', 16, 28)));
