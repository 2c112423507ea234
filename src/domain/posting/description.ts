import { boolean, object } from 'yup';
import { choice, type Rule, text } from '#/domain/people/rules';
import type { TextKey } from '#/services/texts';

export const TITLE_LIMIT = 50;
export const DESCRIPTION_LIMIT = 400;

/** The kinds of proof that the owner has authorised a broker. */
export const ZOZI_WIDGET_ID = '1';
export const DOCUMENT_WIDGET_ID = '2';

const written = (limit: number, tooLong: TextKey): Rule[] => [
  [value => value.trim() !== '', 'postProperty.vallidation.general'],
  [value => value.length <= limit, tooLong],
];

/** Only a commercial listing's texts are checked, and only a broker confirms the owner's authorisation. */
export const descriptionRules = ({ isCommercial, isBroker }: { isCommercial: boolean; isBroker: boolean }) =>
  object({
    title: text(...(isCommercial ? written(TITLE_LIMIT, 'postProperty.form.CharacterlimitListing') : [])),
    description: text(
      ...(isCommercial ? written(DESCRIPTION_LIMIT, 'postProperty.form.CharacterlimitDescritpion') : []),
    ),
    amenities: choice(),
    isAuthorized: isBroker ? boolean().isTrue('postProperty.amenities.ownerAuthMsg') : boolean(),
  });
