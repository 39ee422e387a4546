export { apiClient, setApiClientBearerToken } from './apiClient';
