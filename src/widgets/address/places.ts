import {removeDiacritics} from '@/foundation/helpers/text';
import {settings} from '@/foundation/platform/settings';
import {authClient, hasFailed, type CancelToken} from '@/api/http/clients';

// The server expects the resulting double slash.
const api = `${settings.BASE_API_URL}/ruvoutility`;

export interface PlaceSuggestion {
  /** The place id for `onPlaceSelected`. */
  Key: string;
  /** The address in one line. */
  Value: string;
}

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
  const answer = await authClient.get<{Suggestions?: PlaceSuggestion[] | null} | null>(
    `${api}/getplacesuggestions?query=${encodeURIComponent(text)}`,
    {cancelToken},
  );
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
  place: {placeId: string} | {latitude?: number; longitude?: number},
): Promise<PlaceAddress> {
  let query;
  if ('placeId' in place) query = `placeId=${encodeURIComponent(place.placeId)}`;
  else if (place.latitude && place.longitude) query = `lat=${place.latitude}&lng=${place.longitude}`;
  else return {};

  const answer = await authClient.get<{
    AddressComponents?: {Types: string[] | null; LongName: string | null}[] | null;
  } | null>(`${api}/getplacedetails?${query}`);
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
