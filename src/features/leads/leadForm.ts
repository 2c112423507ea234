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

/** The user's contact details: what they typed last time, else those of their account. */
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
 * `useForm` for a form that asks for contact details. It fills the empty fields with what the app knows of
 * the user, also if they sign in while the form is open. If a guest typed another number than that of the
 * account, the account's details replace all that the guest typed.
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
