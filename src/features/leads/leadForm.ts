import { useEffect, useEffectEvent } from 'react';
import { shallowEqual } from 'react-redux';
import { useForm } from '#/components/fields/useForm';
import { personOf } from '#/domain/people/people';
import { selectSession, useOwner } from '#/features/session/selectors';
import { device } from '#/platform/device';
import { useTyped } from '#/platform/typed';
import { consts } from '#/services/names/consts';
import { isOtherPhone } from '#/services/phone';
import { type AppState, useApp } from '#/state/actions';
import { selectTypedContact, type TypedContact } from './state/whatsAppLead';

/** In these forms a browser counts as an iPhone, unlike in `platformName`. */
export const leadPlatform = () => (device.os === 'android' ? consts.ANDROID : consts.IOS);

/** Who somebody is: what they typed last time, else what their account tells. */
function knownContact(state: AppState) {
  const user = selectSession(state).loginObject;
  return {
    userName: personOf(user).name,
    phoneNumber: String(user?.phoneNumber ?? ''),
    email: user?.email ?? '',
    ...selectTypedContact(state),
  };
}

/**
 * `useForm` for a form that asks who somebody is: what is known stands in its empty fields, also for whoever signs in while
 * the form is open. What a guest typed there beside another number than theirs makes room for it.
 */
export const useContactForm: typeof useForm = (rules, submit, options) => {
  const form = useForm(rules, submit, options);
  const known = useApp(knownContact, shallowEqual);
  const account = useOwner();
  const [isGuests, setIsGuests] = useTyped('isGuests', !account);
  const fill = useEffectEvent(() => {
    const { phoneNumber } = form.values as Partial<TypedContact>;
    const isOthers = isGuests && isOtherPhone(phoneNumber, account?.phoneNumber);
    if (account) setIsGuests(false);
    for (const [name, value] of Object.entries(known))
      if (name in rules.fields && (isOthers || (value && !form.values[name]))) form.set(name as never, value);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: again once more is known
  useEffect(() => fill(), [known]);
  return form;
};
