import type { Id, LatitudeLongitude, Reais } from './common';

export type Municipio = {
  _id: Id;
  nome: string;
  /** Two letters. */
  uf: string;
  bairros?: string[];
  isServicoDisponivel?: boolean;
};

export type PlaceAddressType = 'CASA' | 'TRABALHO' | 'OUTRO';

export type DeliveryAddress = {
  /** Absent until the server saved it; a guest's never has one. */
  _id?: Id;
  alias?: string;
  logradouro: string;
  /** Or "SEM NÚMERO". */
  numero: string;
  bairro: string;
  complemento?: string;
  referencia?: string;
  /** 8 digits; one typed in the form keeps its hyphen. */
  cep: string;
  /** Missing: shown as "OUTRO". */
  tipoLocal?: PlaceAddressType;
  /** Equal to `municipio._id`; both are read, by different requests. */
  municipioId: Id;
  municipio: Municipio;
  latitudeLongitude: LatitudeLongitude;
  /** "ROOFTOP": the position is exact. */
  addressType?: string;
  /** On older records only. */
  mapboxTypeAddress?: string;
  initialLatLong?: LatitudeLongitude;
  /** Whole metres. */
  distanceBetweenInitialFinalLatLong?: number;
  enderecoLabel?: string;
  /** On addresses from the search or the current position. */
  uf?: string;
  /** In a cart only. 0: free. */
  precoEntrega?: Reais;
  /** In a cart only. Above `precoEntrega`: struck through. */
  precoAntigo?: Reais;
  /** In a cart only. False: the place does not deliver there. */
  isDisponivel?: boolean;
};

/** `center` is longitude, then latitude; the first `place_type` becomes the address's `addressType`. */
export type AddressLocation = { center: [longitude: number, latitude: number]; place_type: string[] };

export type MapComponent = { long_name: string; short_name: string; types: string[] };

export type MapResult = {
  address_components: MapComponent[];
  /** Ends in ", Brasil". */
  formatted_address: string;
  types: string[];
  name?: string;
};

export type GeocodeReply = { results: MapResult[] };

export type PlaceDetailsReply = { status: string; error_message?: string; result?: MapResult };

export type AddressPrediction = {
  id?: string;
  place_id: string;
  structured_formatting: { main_text: string; secondary_text: string };
};

export type AutocompleteReply = { predictions?: AddressPrediction[] };

/** An address as the app reads it out of a map lookup. */
export type ParsedPlaceAddress = {
  municipio: string;
  uf: string;
  cep: string;
  numero: string;
  logradouro: string;
  bairro: string;
  referencia: string;
  enderecoLabel: string;
};

/** The city that the person's deliveries go to; an empty id for a city without service. */
export type LocateRequest = { municipioId: Id | ''; municipioNome: string; municipioUf: string };
