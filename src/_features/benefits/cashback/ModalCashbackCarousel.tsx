import { type ReactNode, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { DotsPagination, ModalWindow, Text, Toggle } from '@/_components';
import { colors, normalizeWidPx, WIDTH_SCREEN_PERCENT } from '@/config/theme';
import { ButtonMain } from '@/legacy-components';
import { useAppSelector } from '@/store';
import { CarouselSvgFour, CarouselSvgOne, CarouselSvgThree, CarouselSvgTwo } from './CarouselSvg';
import { useCashbackSwitch } from './useCashbackSwitch';

type ModalCashbackCarouselProps = {
  isVisible: boolean;
  onClose: () => void;
  /** For a screen that has a switch for cashback itself. */
  withoutToggleCashback?: boolean;
};

/** Explains cashback in four steps, the last of which turns it on. */
export const ModalCashbackCarousel = ({ isVisible, onClose, ...slides }: ModalCashbackCarouselProps) => (
  <ModalWindow visible={isVisible} onRequestClose={onClose} onBackdropPress={onClose} aria-label="Cashback">
    <Slides onClose={onClose} {...slides} />
  </ModalWindow>
);

function Slides({ onClose, withoutToggleCashback = false }: Omit<ModalCashbackCarouselProps, 'isVisible'>) {
  const [activeSlide, setActiveSlide] = useState(0);
  const isActive = useAppSelector(({ auth }) => auth.usuario?.cashbackAtivo ?? false);
  const turnCashback = useCashbackSwitch(onClose);
  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setActiveSlide(Math.round(nativeEvent.contentOffset.x / WIDTH));

  const look = withoutToggleCashback && styles.titleAlone;
  return (
    <View pointerEvents="box-none" style={styles.layer}>
      <SafeAreaView edges={['bottom']} style={styles.sheet}>
        <ScrollView
          horizontal
          pagingEnabled
          showsHorizontalScrollIndicator={false}
          onScroll={follow}
          scrollEventThrottle={16}
          style={styles.slides}
        >
          <Slide
            picture={<CarouselSvgOne />}
            title="Ganhe cashback online"
            description="Aqui no lumeco existem vários estabelecimentos que oferecem cashback. Compre e ganhe!"
            titleStyle={look}
          />
          <Slide
            picture={<CarouselSvgTwo />}
            title="Finalize seu pedido e ganhe"
            description={'Você realiza o pagamento com PIX\ne ganha até 5% do valor de volta!'}
            titleStyle={look}
          />
          <Slide
            picture={<CarouselSvgThree />}
            title="Use sem moderação"
            description={'Use seu saldo para pagar sua próxima\ncompra, ou até mesmo parte dela.'}
            titleStyle={look}
          />
          <Slide
            picture={<CarouselSvgFour />}
            title="Clique em ativar e faça seu pedido"
            description={
              <Text>
                {'Para ganhar cashback é só finalizar seu pedido e realizar o '}
                <Text face="montserratBold" color="brand20">
                  pagamento com PIX
                </Text>
              </Text>
            }
            titleStyle={look}
          >
            {!withoutToggleCashback && (
              <View style={styles.switch}>
                <Toggle aria-label="Ativar cashback" active={isActive} onTogglePress={turnCashback} />
                <Text face="montserratBold" color="brand20">
                  Ativar cashback
                </Text>
              </View>
            )}
            <ButtonMain
              secundary
              strong
              textFirst="entendi"
              onPress={onClose}
              style={withoutToggleCashback && styles.buttonAlone}
            />
          </Slide>
        </ScrollView>
        <DotsPagination numberOfDots={4} activeDot={activeSlide} activeDotStyle={styles.activeDot} />
      </SafeAreaView>
    </View>
  );
}

type SlideProps = {
  picture: ReactNode;
  title: string;
  description: ReactNode;
  titleStyle: false | typeof styles.titleAlone;
  children?: ReactNode;
};

const Slide = ({ picture, title, description, titleStyle, children }: SlideProps) => (
  <ScrollView alwaysBounceVertical={false} style={styles.slide} contentContainerStyle={styles.content}>
    {picture}
    <Text role="heading" look="title" style={[styles.title, titleStyle]}>
      {title}
    </Text>
    <Text style={styles.text}>{description}</Text>
    {children}
  </ScrollView>
);

const WIDTH = WIDTH_SCREEN_PERCENT(95);

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  sheet: {
    width: WIDTH,
    maxHeight: '95%',
    paddingBottom: normalizeWidPx(20),
    borderTopLeftRadius: normalizeWidPx(20),
    borderTopRightRadius: normalizeWidPx(20),
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  slides: { flexGrow: 0, flexShrink: 1, height: normalizeWidPx(450) },
  slide: { width: WIDTH },
  content: { flexGrow: 1, alignItems: 'center', padding: normalizeWidPx(24) },
  title: { marginTop: normalizeWidPx(26), marginBottom: normalizeWidPx(12), textAlign: 'center' },
  titleAlone: { marginTop: normalizeWidPx(60) },
  text: { textAlign: 'center' },
  switch: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(12),
    marginTop: normalizeWidPx(24),
    marginBottom: normalizeWidPx(30),
  },
  buttonAlone: { marginTop: normalizeWidPx(45) },
  activeDot: { width: normalizeWidPx(13) },
});
