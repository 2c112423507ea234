import { useRef, useState } from 'react';
import type { ObjectSchema } from 'yup';
import { useForm } from '#/components/fields/useForm';
import { showFailure } from '#/components/notices/outcomes';
import type { ProductName, ShortFormValues } from '#/domain/shortForms/values';
import type { DocumentsHandle } from '#/features/posting/files/ImageDocUploadWidget';
import { useCities, useDistricts } from '#/features/posting/usePlaceLists';
import { useUser } from '#/features/session/selectors';
import { useCreation } from '#/features/unsettled/useCreation';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { type PostFacts, PRODUCTS } from './products';

type ChoiceName = 'mainTypeId' | 'propertyTypeId' | 'listingTypeId' | 'cityId' | 'districtId';
/** Each schema names only some of the values. */
type Rules = ObjectSchema<ShortFormValues>;
type Option = { id: string | number; name?: string };

/** The state of a short form, from its first value to the success page. */
export function useShortForm(productName: ProductName) {
  const { schema, request, toBody, cityFact, ownFacts } = PRODUCTS[productName];
  const navigation = useAppNavigation();
  const role = useUser()?.role;
  const documents = useRef<DocumentsHandle>(null);
  /** The names of the chosen options, for analytics. */
  const names = useRef<{ [Name in ChoiceName]?: string }>({});
  const facts = useRef<PostFacts>({});
  const [cityId, setCityId] = useState('');
  const cities = useCities();
  const districts = useDistricts(cityId);

  const post = useCreation(request, {
    isCase: true,
    ok: ({ data }) =>
      navigation.replace(routes.LITE_SUCCESS_PAGE_ROUTE, {
        _id: data?.id,
        productName,
        params: facts.current,
      }),
    failed: showFailure,
  });

  async function submit(values: ShortFormValues) {
    const imageDocsData = documents.current ? await documents.current.finish() : [];
    if (!imageDocsData) return;
    const chosen = names.current;
    const own = { Property_type: chosen.mainTypeId, Purpose: chosen.listingTypeId };
    facts.current = {
      Product_name: productName,
      ...Object.fromEntries(ownFacts.map(name => [name, own[name]])),
      Ownership: role,
      Photos_uploaded: imageDocsData.length > 0,
      [cityFact]: chosen.cityId,
      District: chosen.districtId,
      youtube: Boolean(values.videoURL || values.youtubeVideoUrl),
    };
    post.send({ data: { bodyData: toBody({ ...values, imageDocsData }) } });
  }

  const rules = schema as unknown as Rules;
  const form = useForm<ShortFormValues>(
    districts.isEmpty ? (rules.omit(['districtId']) as unknown as Rules) : rules,
    submit,
    { busy: post.busy },
  );

  const choose = (name: ChoiceName, option?: Option) => {
    names.current[name] = option?.name;
    form.set(name, option ? String(option.id) : '');
  };

  return {
    ...form,
    productName,
    documents,
    cities,
    /** The props of `PlaceFields`. */
    place: {
      form,
      cities: cities.list,
      districts,
      onCity(city: Option) {
        setCityId(String(city.id));
        choose('cityId', city);
        choose('districtId');
      },
      onDistrict: (district: Option) => choose('districtId', district),
    },
    /** Sets a choice, or empties it. */
    choose,
    /** The props of a `ChoiceField`. */
    choice: (name: ChoiceName) => ({
      chosen: form.values[name],
      error: form.problem(name),
      onChoose: (option: Option) => choose(name, option),
    }),
  };
}

export type ShortFormState = ReturnType<typeof useShortForm>;
