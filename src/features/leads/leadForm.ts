import { useEffect, useEffectEvent } from 'react';
import { shallowEqual } from 'react-redux';
import { useForm } from '#/components/fields/useForm';
import { personOf } from '#/domain/people/people';
import { selectSession } from '#/features/session/selectors';
import { device } from '#/platform/device';
import { consts } from '#/services/names/consts';
import { type AppState, useApp } from '#/state/actions';

/** In these forms a browser counts as an iPhone, unlike in `platformName`. */
export const leadPlatform = () => (device.os === 'android' ? consts.ANDROID : consts.IOS);

/** Who somebody is: what they typed last time, else what their account tells. */
function knownContact(state: AppState) {
  const user = selectSession(state).loginObject;
  return {
    userName: personOf(user).name,
    phoneNumber: String(user?.phoneNumber ?? ''),
    email: user?.email ?? '',
    ...state.userInfoReducer.userWhatsAppContactedData,
  };
}

/**
 * `useForm` for a form that asks who somebody is: what is known stands in its empty fields, also for whoever signs in while
 * the form is open.
 */
export const useContactForm: typeof useForm = (rules, submit, options) => {
  const form = useForm(rules, submit, options);
  const known = useApp(knownContact, shallowEqual);
  const fill = useEffectEvent(() => {
    for (const [name, value] of Object.entries(known))
      if (value && name in rules.fields && !form.values[name]) form.set(name as never, value);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: again once more is known
  useEffect(() => fill(), [known]);
  return form;
};
