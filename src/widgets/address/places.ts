import {removeDiacritics} from '@/foundation/helpers/text';
import {hasFailed, type CancelToken} from '@/api/http/clients';
import {PlacesService} from '@/api/PlacesService';

/** The parts of a place's address; empty when the look-up failed. */
export interface PlaceAddress {
  street?: string;
  city?: string;
  state?: string;
  country?: string;
  postal_code?: string;
}

export async function getPlaceAutoComplete(text: string, cancelToken?: CancelToken) {
  if (text.length < 2) return {data: []};
  const answer = await PlacesService.getSuggestions(text, cancelToken);
  return hasFailed(answer) ? answer : {data: answer.data?.Suggestions ?? []};
}

const partOf: Record<string, keyof PlaceAddress | undefined> = {
  premise: 'street',
  street_number: 'street',
  route: 'street',
  neighborhood: 'street',
  sublocality_level_2: 'street',
  sublocality_level_1: 'street',
  locality: 'city',
  administrative_area_level_1: 'state',
  country: 'country',
  postal_code: 'postal_code',
};

export async function onPlaceSelected(
  place: {placeId: string} | {latitude: number; longitude: number},
): Promise<PlaceAddress> {
  if (!('placeId' in place) && !(place.latitude && place.longitude)) return {};
  const answer = await PlacesService.getDetails(place);
  const address: PlaceAddress = {};
  for (const {Types, LongName} of (!hasFailed(answer) && answer.data?.AddressComponents) || []) {
    if (!Types || !LongName) continue;
    const part = partOf[Types[0]];
    if (part === 'street') address.street = [address.street, removeDiacritics(LongName)].filter(Boolean).join(', ');
    else if (part === 'country' || part === 'postal_code') address[part] = LongName;
    else if (part) address[part] = removeDiacritics(LongName);
  }
  return address;
}
