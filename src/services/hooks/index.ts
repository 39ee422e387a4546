export { useCountdown } from './useCountdown';
export { useDebounce } from './useDebounce';
export { useFlatListActivePage } from './useFlatListActivePage';
export { type CustomPlacesList, GET_CUSTOM_PLACES, useGetCustomPlaces } from './useGetCustomPlaces';
export { useInterval } from './useInterval';
export { useIsFirstRender } from './useIsFirstRender';
export { useIsOpen } from './useIsOpen';
export { usePutHint } from './usePutHint';
export { useSending } from './useSending';
