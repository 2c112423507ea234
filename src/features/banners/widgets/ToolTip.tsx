import { type ComponentProps, useEffect, useEffectEvent, useState } from 'react';
import { ToolTipCalculator } from '#/components/notices/ToolTipCalculator';
import { useToken } from '#/features/session/selectors';
import { useApp, useAppDispatch } from '#/state/actions';
import { getLeadNotificationData, selectIsHintWanted, trackMatchmakerTooltip } from '../state/matchNotice';

const HINT_DELAY = 2000;
const HINT_TIME = 3000;

type ToolTipProps = ComponentProps<typeof ToolTipCalculator> & {
  /** Opens by itself, once, for people who have neither a requirement nor used the way to one. */
  isMatchmaker?: boolean;
};

/** The info tooltip of pages. Showing one to a signed-in person also checks for news of a matched agent. */
export function ToolTip({ isMatchmaker, ...tooltip }: ToolTipProps) {
  const dispatch = useAppDispatch();
  const token = useToken();
  useEffect(() => {
    if (token) dispatch(getLeadNotificationData());
  }, [token, dispatch]);

  const isWanted = useApp(state => Boolean(isMatchmaker) && selectIsHintWanted(state));
  const shown = useApp(state => state.postLiteReducer.toolTipData.toolTipCount);
  const [isHinting, setIsHinting] = useState(false);
  const hint = useEffectEvent(() => {
    setIsHinting(true);
    dispatch(trackMatchmakerTooltip({ toolTipCount: shown + 1, showOneTime: false }));
  });
  useEffect(() => {
    if (!isWanted) return;
    const timer = setTimeout(hint, HINT_DELAY);
    return () => clearTimeout(timer);
  }, [isWanted]);

  const asHint = isMatchmaker && { rentClicked: isHinting, setRentClicked: setIsHinting, lasts: HINT_TIME };
  return <ToolTipCalculator {...tooltip} {...asHint} />;
}
