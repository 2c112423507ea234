import { useEffect, useRef } from 'react';
import { flags } from '#/services/flags';
import { same } from '#/services/formats';
import { useApp, useAppDispatch } from '#/state/actions';
import { registerMoengageUser, setDeviceToken } from './state/push';

/** Keeps those in the know who serve the signed-in person: at every start, after a sign-in and with each new token. */
export function useLoginDataSync() {
  const dispatch = useAppDispatch();
  const token = useApp(({ userInfoReducer: user }) => (user.isLoginDone ? user.authToken : undefined));
  const deviceToken = useApp(state => state.firebaseReducer.token);
  // A link's sign-in that came too late is held there too.
  const otpInfo = useApp(({ loginReducer: { otpInfo }, userInfoReducer: { userId } }) =>
    same(otpInfo?.data?.id, userId) ? otpInfo : undefined,
  );

  /** The start asks for the push token anew, which as a rule is the one that was told already. */
  const told = useRef('');
  useEffect(() => {
    if (!token || !deviceToken || told.current === token + deviceToken) return;
    told.current = token + deviceToken;
    dispatch(setDeviceToken({ data: { deviceToken } }));
  }, [token, deviceToken, dispatch]);
  useEffect(() => {
    if (token && otpInfo?.status && flags.IS_MOEANGAGE_ENABLED) registerMoengageUser(otpInfo);
  }, [token, otpInfo]);
  useEffect(() => {
    if (token)
      dispatch({
        type: 'USER_APP_CONFIG_REQUEST',
        payload: { data: { isReloading: false } },
      });
  }, [token, dispatch]);
}
