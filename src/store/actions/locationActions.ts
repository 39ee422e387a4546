export * from './location/destino';
export * from './location/position';
export * from './location/savedAddress';
export * from './municipioActions';
