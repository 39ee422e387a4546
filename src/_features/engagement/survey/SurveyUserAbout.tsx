/*
 * Shows a link that opens a dialog on why the survey is held and how its data is treated. Whether
 * it is open is known only here, so it can be placed anywhere without props.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { DialogWarning, Icon, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';

const WHY =
  'A informações coletadas na pesquisa são importantes para podermos investir na melhoria da sua experiência, personalizando o App de acordo com suas preferências e necessidades.';
const PRIVACY =
  'Não se preocupe, estamos trabalhando em conformidade com a LGPD para garantir a sua privacidade e segurança dos seus dados.';

/**
 * Each place that uses it has its own dialog, closed at first.
 */
export function SurveyUserAbout() {
  const [isOpen, setIsOpen] = useState(false);
  // Serves both the dialog's own way of closing and its button.
  const close = () => setIsOpen(false);
  return (
    <>
      <Touchable onPress={() => setIsOpen(true)} style={styles.link}>
        <Text look="small">Sobre a pesquisa</Text>
        <Icon name="help-outline" size={normalizeWidPx(16)} color={colors.defaultGray70} />
      </Touchable>
      <DialogWarning
        visible={isOpen}
        handleClose={close}
        title="Sobre a pesquisa"
        titleColor="purple"
        description={`${WHY} \n\n ${PRIVACY}`}
        primaryButton={{ textOne: 'entendi', onPress: close }}
      />
    </>
  );
}

/**
 * The minimum height isn't scaled, unlike the gap, so the link stays as easy to hit at each screen
 * width.
 */
const styles = StyleSheet.create({
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(4),
    minHeight: 44,
  },
});
