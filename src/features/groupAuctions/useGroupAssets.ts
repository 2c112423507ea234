import { useEffect, useEffectEvent, useRef } from 'react';
import { shallowEqual } from 'react-redux';
import type { GroupNumber } from '#/domain/auction/records';
import { useToken } from '#/features/session/selectors';
import { useApp, useAppDispatch } from '#/state/actions';
import { usePages } from '#/state/pages';
import { useOnFocus } from '#/state/useOnFocus';
import { fetchGroupProperties, selectGroup } from './state/group';

const PAGE_SIZE = 10;

/**
 * Loads a group's assets whenever its page comes to the front, because an asset's own page may have changed them.
 * `reload` asks for as many as are held or on their way, so that the person stays where they are.
 */
export function useGroupAssets(groupId: GroupNumber | undefined) {
  const dispatch = useAppDispatch();
  const { held, isGroupFetching, isPaginating, ended } = useApp(state => {
    const { groupPropertiesData, isGroupFetching, isPaginating, isPageFinished: ended } = selectGroup(state);
    return { held: groupPropertiesData.length, isGroupFetching, isPaginating, ended };
  }, shallowEqual);
  const load = (page: number, pageSize = PAGE_SIZE) => {
    if (groupId) dispatch(fetchGroupProperties({ param: { groupId, page, pageSize } }));
  };
  const pages = Math.ceil(held / PAGE_SIZE) + (isPaginating ? 1 : 0);
  const reload = () => load(0, Math.max(pages, 1) * PAGE_SIZE);
  const { more: next } = usePages({
    held,
    size: PAGE_SIZE,
    ended,
    query: groupId,
    load,
    busy: isGroupFetching || isPaginating,
    // The focus has asked already.
    isAnswered: true,
  });
  // They tell what the person is registered for, so another session asks again.
  useOnFocus(reload, useToken());

  // An answer that is on its way may be older than what the room has told since.
  const isOutdated = useRef(false);
  // Nobody sees a refresh, so more assets may be asked for in the midst of one: they come after it.
  const isMoreWanted = useRef(false);
  const renew = useEffectEvent(() => {
    if (isOutdated.current) reload();
    else if (isMoreWanted.current) {
      isMoreWanted.current = false;
      next();
    }
    isOutdated.current = false;
  });
  useEffect(() => {
    if (!isGroupFetching) renew();
  }, [isGroupFetching]);
  const told = () => {
    if (isGroupFetching) isOutdated.current = true;
  };
  // One after the other: the first answer of two would let more assets be asked for, which the second one takes away.
  const refresh = () => {
    if (isGroupFetching) told();
    else reload();
  };
  const more = () => {
    if (isGroupFetching) isMoreWanted.current = true;
    else next();
  };
  return { reload: refresh, more, told };
}
