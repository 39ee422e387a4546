export * from './location/destino';
export * from './location/position';
export * from './location/savedAddresses';
export * from './municipioActions';
