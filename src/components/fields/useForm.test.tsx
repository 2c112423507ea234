/*
 * Checks how `useForm` treats a record that was stored earlier, using the real posting rules. Each
 * case loads a record, types some changes, sends the form and looks at whether `submit` was
 * called.
 */
import { act, renderHook } from '@testing-library/react-native';
import { featuresOf } from '#/domain/posting/features';
import { propertyTypesObj as types } from '#/domain/posting/propertyTypes';
import { propertyfeaturesVallidation } from '#/domain/posting/rules';
import { useForm } from './useForm';

/**
 * The untouched fraction in `landDepth` must not block sending, while a fraction newly typed into
 * `landLength` must.
 */
const LAND = { landDepth: '30.5', landLength: '20' };
/**
 * Floor 8 of 9 is valid; lowering the total to 5 makes the unchanged `PropertyFloor` wrong, which
 * being stored does not excuse.
 */
const FLAT = { Bedroom: '2', Bathroom: '1', ApartmentTotalFloor: '9', PropertyFloor: '8' };

test.each([
  ['takes what the server holds', types.RESIDENTIAL_LAND_ID, LAND, { landLength: '25' }, true],
  ['refuses the same where it is typed', types.RESIDENTIAL_LAND_ID, LAND, { landLength: '25.5' }, false],
  ['refuses what a change has made wrong', types.APARTMENT_ID, FLAT, { ApartmentTotalFloor: '5' }, false],
  ['refuses what is still missing', types.APARTMENT_ID, { ...FLAT, Bedroom: '' }, {}, false],
])('the form of a stored record %s', async (_, type, stored, changes, isTaken) => {
  const submit = jest.fn();
  const start = featuresOf(stored, type);
  const { result } = renderHook(() =>
    useForm(propertyfeaturesVallidation(type) as never, submit, { start: start as never, isStored: true }),
  );
  // Changes are flushed in their own `act`, so `send` is taken from the latest render.
  await act(async () => {
    for (const [name, value] of Object.entries(changes)) result.current.set(name as never, value);
  });
  await act(() => result.current.send());
  expect(submit.mock.calls).toEqual(isTaken ? [[{ ...start, ...changes }]] : []);
});
