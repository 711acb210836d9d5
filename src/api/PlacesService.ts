import {settings} from '@/foundation/platform/settings';
import {authClient, type CancelToken} from './http/clients';
import type {Nullable} from './records/answers';
import type {AddressPart, PlaceSuggestion} from './records/places';

// The server expects the resulting double slash.
const api = `${settings.BASE_API_URL}/ruvoutility`;

/** The search for an address. */
export const PlacesService = {
  getSuggestions: (text: string, cancelToken?: CancelToken) =>
    authClient.get<Nullable<{Suggestions: PlaceSuggestion[]}> | null>(
      `${api}/getplacesuggestions?query=${encodeURIComponent(text)}`,
      {cancelToken},
    ),

  getDetails: (place: {placeId: string} | {latitude: number; longitude: number}) =>
    authClient.get<Nullable<{AddressComponents: AddressPart[]}> | null>(
      `${api}/getplacedetails?${
        'placeId' in place
          ? `placeId=${encodeURIComponent(place.placeId)}`
          : `lat=${place.latitude}&lng=${place.longitude}`
      }`,
    ),
};
