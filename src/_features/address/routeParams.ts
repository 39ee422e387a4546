import type { DeliveryAddress, ParsedPlaceAddress, PlaceRecord } from '@/records';

/** Handed on unchanged from screen to screen, from the first one until an address is confirmed. */
export type AddressFlow = {
  /** The route that opens once an address is chosen or confirmed. */
  fallbackRoute?: string;
  /** Receives the confirmed address, which then does not become the current one. */
  callbackOnChangeAddress?: (address: DeliveryAddress) => void;
};

export type AddressesStackParams = {
  WHERE_TO_DELIVER:
    | (AddressFlow & {
        /** Offers no way to a new address. */
        onlyShowAddresses?: boolean;
        title?: string;
      })
    | undefined;
  /** One of a saved address, a search result and the elements found for the phone's position. */
  ADDRESS_FORM: AddressFlow & { address?: DeliveryAddress; placeId?: string; addressElements?: ParsedPlaceAddress };
  CONFIRM_ADRESS: AddressFlow & { editedAddress: DeliveryAddress };
  CREATE_NEW_ADDRESS: AddressFlow | undefined;
  SEARCH_ADDRESS: AddressFlow | undefined;
  SELECT_DELIVERY_ADDRESS: {
    place: Partial<PlaceRecord>;
    /** The cart's own, with the place's fee to each. */
    addresses: DeliveryAddress[];
    selectedAddress?: DeliveryAddress;
    fallbackRoute: string;
    onSelectAddress: (address: DeliveryAddress) => void;
  };
};
