/*
 * Chooses what a search shows in place of results: a loader, an error with a button to try again,
 * or a drawing with advice to use another term. The props alone decide, and no state is kept here.
 */
import { StyleSheet } from 'react-native';
import { GeneralError, Loader, Text } from '@/_components';
import { normalizeWidPx } from '@/config/theme';
import { Circle, Path, Rect, Svg } from '@/platform/drawing';
import { EmptyState } from '../EmptyState';

type SearchEmptyListProps = {
  loadingList: boolean;
  searchError?: boolean;
  reloadSearch?: () => void;
};

/** Takes the place of a search's results until there are any. */
export function SearchEmptyList({ loadingList, searchError = false, reloadSearch }: SearchEmptyListProps) {
  // Loading is tested before the error, so a retry shows the loader even while `searchError` is
  // still true.
  if (loadingList) return <Loader style={styles.loader} />;
  if (searchError) return <GeneralError buttonText="recarregar" onButtonPress={reloadSearch} />;
  return (
    <EmptyState
      drawing={<ResultsNotFoundSVG />}
      title={'Nenhum resultado foi encontrado\npara a sua busca!'}
      text={
        <Text>
          Tente buscar com <Text face="montserratBold">outro termo</Text>
        </Text>
      }
      isBelowContent
    />
  );
}

/**
 * Shapes are painted in order, so the disc covers the bars. It is centred in the view box: 182 / 2
 * = 91 and 96 / 2 = 48.
 */
const ResultsNotFoundSVG = () => (
  <Svg width={normalizeWidPx(202)} height={normalizeWidPx(100)} viewBox="0 0 182 96">
    <Rect x={40} y={8} width={102} height={20} rx={10} fill="#F2F2F2" />
    <Rect x={0} y={38} width={182} height={20} rx={10} fill="#F2F2F2" />
    <Rect x={0} y={68} width={182} height={20} rx={10} fill="#F2F2F2" />
    <Circle cx={91} cy={48} r={32} fill="#ACACAC" />
    <Circle cx={87} cy={44} r={12} fill="none" stroke="#fff" strokeWidth={5} />
    <Path d="m96 53 10 10" stroke="#fff" strokeWidth={6} strokeLinecap="round" />
  </Svg>
);

const styles = StyleSheet.create({
  loader: { minHeight: normalizeWidPx(240) },
});
