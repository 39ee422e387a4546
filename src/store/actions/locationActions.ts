export * from './location/destino';
export * from './location/position';
export * from './municipioActions';
