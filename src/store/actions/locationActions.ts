export * from './municipioActions';
