import { fireEvent, render, screen } from '@testing-library/react-native';
import { Kept } from '#/components/pages/Kept';
import { GET_AUTO_DESCRIPTION, PP_AMENITIES_URL } from '#/services/endpoints/posting';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { AmenitiesDescriptionStep } from './AmenitiesDescriptionStep';

test('a generated text that comes late does not take the place of what was written meanwhile', async () => {
  const { calls, onPage } = start();
  const lastTo = (url: string) => calls.findLast(({ path }) => path.startsWith(url));
  const step = (isShown: boolean) => (
    <Kept isShown={isShown}>
      <AmenitiesDescriptionStep propertyId="7" />
    </Kept>
  );
  const { rerender } = render(step(true), { wrapper: onPage });
  for (const call of [...calls]) await (call.path === PP_AMENITIES_URL ? call.answer({}) : call.fail());
  const written = () => screen.getByLabelText(strings('postProperty.form.description_title'));
  fireEvent.changeText(written(), 'A quiet street');
  // The person looks at an earlier step.
  rerender(step(false));
  rerender(step(true));
  await lastTo(GET_AUTO_DESCRIPTION)?.answer({ title: 'Villa', description: '<p>For sale</p>' });
  expect(written().props.value).toBe('A quiet street');
});
