/*
 * Sample sections for buttons, icons, quantity steppers, tags and pagination dots. The exported
 * object maps a section's name to a function that returns its elements, and the gallery page calls
 * these functions directly. Samples that don't have to react to a press get fixed props and empty
 * handlers, while the steppers live in a component of their own that holds their values.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, normalizeWidPx } from '@/config/theme';
import { Button, type ButtonColorScheme } from '../button';
import { ButtonIcon } from '../buttonIcon';
import { DotsPagination } from '../dotsPagination';
import { Icon } from '../icon';
import { NumberIncrementer, NumberIncrementerItem } from '../numberIncrementer';
import { Tag } from '../tag';
import { State } from './State';

/**
 * The type rejects a misspelled scheme, but not a list that lacks one: a new scheme has to be
 * added here by hand to be shown.
 */
const colorSchemes: ButtonColorScheme[] = [
  'purple',
  'white',
  'yellow',
  'transparentPurple',
  'transparentRed',
  'transparentGray',
];

/**
 * Shared by both tags, so that size is the only difference between them.
 */
const discount = '-15%';

/**
 * `tile` stands in for a product's picture: a coloured box that pushes the stepper to its bottom
 * edge.
 */
const styles = StyleSheet.create({
  section: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  tile: {
    justifyContent: 'flex-end',
    width: normalizeWidPx(102),
    height: 90,
    borderRadius: 10,
    backgroundColor: colors.newLightPink,
  },
});

/**
 * The keys become the section titles. They are merged with those of the other families by
 * spreading, so a key used twice would keep only the later section.
 */
export const controls = {
  // First the same two-part text in each colour scheme, then the special cases: an icon, only the
  // second part, disabled and loading.
  button: () => (
    <View style={styles.section}>
      {colorSchemes.map((colorScheme) => (
        <State key={colorScheme} name={colorScheme}>
          <Button colorScheme={colorScheme} textOne="adicionar" textTwo="ao carrinho" onPress={() => undefined} />
        </State>
      ))}
      <State name="com ícone">
        <Button
          colorScheme="white"
          textOne="adicionar arquivos"
          leftIcon={<Icon name="attach-file" size={18} color={colors.brand20} />}
          onPress={() => undefined}
        />
      </State>
      <State name="só a segunda parte">
        <Button colorScheme="transparentGray" textTwo="fechar" onPress={() => undefined} />
      </State>
      <State name="desativado">
        <Button disabled textOne="continuar" />
        <Button disabled colorScheme="white" textOne="continuar" />
        <Button disabled colorScheme="transparentPurple" textOne="continuar" />
      </State>
      <State name="carregando">
        <Button loading textOne="continuar" />
        <Button loading colorScheme="white" textOne="continuar" />
      </State>
    </View>
  ),

  // An icon without `onPress` is mere drawing. Those that stand for an action carry an
  // `aria-label`, as they have no text to be read out.
  icon: () => (
    <View style={styles.row}>
      <Icon name="receipt" />
      <Icon set="fontAwesome" name="whatsapp" color={colors.success20} />
      <Icon name="share" aria-label="Compartilhar" onPress={() => undefined} color={colors.brand20} />
      <ButtonIcon icon="delete" aria-label="Excluir" iconColor={colors.newBrandRed} onPress={() => undefined} />
      <ButtonIcon icon="info" aria-label="Saiba mais" disabled iconStyle={{ opacity: 0.4 }} />
    </View>
  ),

  // Returned as an element because it uses hooks. The page calls this function while rendering
  // itself, so hooks placed here would belong to the page, and their number would change with the
  // sections on show.
  numberIncrementer: () => <Quantities />,

  tag: () => (
    <View style={styles.row}>
      <Tag size="big">{discount}</Tag>
      <Tag size="small">{discount}</Tag>
    </View>
  ),

  dotsPagination: () => <DotsPagination numberOfDots={4} activeDot={1} />,
};

/**
 * The steppers over the product tiles share their values with the plain ones above, so a press on
 * one moves both. The tile fixed at 3 of 3 in stock shows the limit without any pressing.
 */
function Quantities() {
  // Starting at 0 shows the stepper's empty state first; `onPress` then sets the count straight to
  // 1.
  const [count, setCount] = useState(0);
  const [weight, setWeight] = useState(0.25);
  // Rounds to thousandths, that is to whole grams, so that repeated sums don't gather binary
  // fractions. From 0.25, adding 0.25 gives 0.5, then 500 / 1000 = 0.5. A step down passes a
  // negative number.
  const addWeight = (kilograms: number) => setWeight(Math.round((weight + kilograms) * 1000) / 1000);
  return (
    <View style={styles.section}>
      <State name="unidades">
        <NumberIncrementer
          value={count}
          onPress={() => setCount(1)}
          onMinusPress={() => setCount(count - 1)}
          onPlusPress={() => setCount(count + 1)}
        />
      </State>
      <State name="peso">
        <NumberIncrementer
          isProductWeighable
          value={weight}
          onPress={() => addWeight(0.25)}
          onMinusPress={() => addWeight(-0.25)}
          onPlusPress={() => addWeight(0.25)}
        />
      </State>
      <State name="carregando">
        <NumberIncrementer loading value={0} />
        <NumberIncrementer loading value={2} />
      </State>
      <State name="sobre um produto">
        <View style={styles.row}>
          <View style={styles.tile}>
            <NumberIncrementerItem
              value={count}
              productStock={3}
              onDecrementPress={() => setCount(count - 1)}
              onIncrementPress={() => setCount(count + 1)}
            />
          </View>
          <View style={styles.tile}>
            <NumberIncrementerItem value={3} productStock={3} />
          </View>
          <View style={styles.tile}>
            <NumberIncrementerItem
              isProductWeighable
              value={weight}
              onDecrementPress={() => addWeight(-0.25)}
              onIncrementPress={() => addWeight(0.25)}
            />
          </View>
        </View>
      </State>
    </View>
  );
}
