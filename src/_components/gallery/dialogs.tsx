/*
 * Sample sections for what opens over the page, and for the carousel. A dialog here doesn't hide
 * itself: an `Opener` holds whether it is open and hands that, with a way to close it, to a
 * function that draws the dialog. Closing therefore runs from the dialog's callback or a button's
 * `onPress` back to the `Opener`, whose new state hides the dialog. The case with a request under
 * way adds a second state that locks the closing for a while.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, tipografy } from '@/config/theme';
import { ActionSheet } from '../actionSheet';
import { Button } from '../button';
import { Carousel } from '../carousel';
import { Dialog, DialogFailure, DialogWarning } from '../dialog';
import { Icon } from '../icon';
import { Input } from '../input';
import { Text } from '../text';

/**
 * What an `Opener` passes to its `children`. Both have to be wired up: `isOpen` to the dialog's
 * visibility and `close` to its closing callback, or the dialog would not leave the screen.
 */
type Opening = { isOpen: boolean; close: () => void };

/** A button that opens what `children` draws. */
function Opener({ name, children }: { name: string; children: (opening: Opening) => ReactNode }) {
  // Each `Opener` has a state of its own, so the dialogs of a section open independently.
  // `children` is called when closed too: the dialog stays in the tree and is only told not to be
  // visible.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View>
      <Button colorScheme="white" textOne={name} onPress={() => setIsOpen(true)} />
      {children({ isOpen, close: () => setIsOpen(false) })}
    </View>
  );
}

/**
 * `content` spaces what is inside a dialog's card, `section` the buttons that open the dialogs.
 */
const styles = StyleSheet.create({
  section: { gap: 8 },
  content: { gap: 12 },
  text: { textAlign: 'center' },
});

/**
 * Long content for the scrolling forms. The numbers run from 1 to 40, which keeps the lines
 * distinct, so each can serve as its own React key.
 */
const updateNotes = Array.from({ length: 40 }, (_, index) => `Novidade número ${index + 1} desta versão`);

/**
 * The position becomes the `id`, so the four steps have the ids 0 to 3.
 */
const steps = ['Copie o código', 'Abra o app do seu banco', 'Cole o código em Pix', 'Pronto, pedido pago'].map(
  (text, index) => ({ id: index, text }),
);

/**
 * The functions use no hooks themselves, as the page calls them directly. State sits in `Opener`
 * and `Sending`, which are rendered as elements.
 */
export const dialogs = {
  // The forms differ in position and scrolling. The one with `scrollEnabled` ignores a tap beside
  // the card and closes by its mark or the back key. In the last case an `Opener` sits inside the
  // first dialog's content: the second dialog has its own state, so closing it leaves the first
  // one open.
  dialog: () => (
    <View style={styles.section}>
      <Opener name="embaixo">
        {({ isOpen, close }) => (
          <Dialog visible={isOpen} handleClose={close} contentContainerStyle={styles.content} aria-label="Embaixo">
            <Text size="sizeBody" style={styles.text}>
              Toque fora, no X ou volte para fechar.
            </Text>
          </Dialog>
        )}
      </Opener>
      <Opener name="no centro">
        {({ isOpen, close }) => (
          <Dialog
            visible={isOpen}
            handleClose={close}
            position="center"
            contentContainerStyle={styles.content}
            aria-label="No centro"
          >
            <Text size="sizeBody" style={styles.text}>
              Toque fora, no X ou volte para fechar.
            </Text>
          </Dialog>
        )}
      </Opener>
      <Opener name="com rolagem">
        {({ isOpen, close }) => (
          <Dialog
            visible={isOpen}
            handleClose={close}
            position="center"
            scrollEnabled
            contentContainerStyle={styles.content}
            aria-label="Com rolagem"
          >
            {updateNotes.map((note) => (
              <Text key={note} size="sizeBody" style={styles.text}>
                {note}
              </Text>
            ))}
          </Dialog>
        )}
      </Opener>
      <Opener name="com um campo">
        {({ isOpen, close }) => (
          <Dialog
            visible={isOpen}
            handleClose={close}
            contentContainerStyle={styles.content}
            aria-label="Qual é o seu e-mail?"
          >
            <Text look="title">Qual é o seu e-mail?</Text>
            <Text>Para onde vão os recibos dos seus pedidos.</Text>
            <Input label="e-mail" keyboardType="email-address" />
            <Button textOne="salvar" onPress={close} />
          </Dialog>
        )}
      </Opener>
      <Opener name="um sobre o outro">
        {({ isOpen, close }) => (
          <Dialog visible={isOpen} handleClose={close} contentContainerStyle={styles.content} aria-label="O primeiro">
            <Text size="sizeBody" style={styles.text}>
              O primeiro fica embaixo.
            </Text>
            <Opener name="abrir o segundo">
              {(second) => (
                <DialogWarning
                  visible={second.isOpen}
                  handleClose={second.close}
                  position="center"
                  title="Este fica por cima"
                  description="Voltar fecha só este."
                />
              )}
            </Opener>
          </Dialog>
        )}
      </Opener>
    </View>
  ),

  // The buttons get `close` explicitly, because a button of `DialogWarning` runs its own action
  // only. The title is purple at the bottom and red in the centre unless `titleColor` says
  // otherwise, as the coupon case does. With `scrollEnabled`, the button scrolls along with the
  // text; in the other cases it stays below the scrolling text.
  dialogWarning: () => (
    <View style={styles.section}>
      <Opener name="pergunta">
        {({ isOpen, close }) => (
          <DialogWarning
            visible={isOpen}
            handleClose={close}
            svg={<Icon name="delete-outline" size={56} color={colors.lightPurple} />}
            title="Excluir item?"
            description={
              <Text>
                O item de{' '}
                <Text face="montserratBold" color="brand20">
                  R$ 32,90
                </Text>{' '}
                sai do seu carrinho.
              </Text>
            }
            primaryButton={{ textOne: 'excluir', onPress: close }}
            secondaryButton={{ textOne: 'manter', onPress: close }}
          />
        )}
      </Opener>
      <Opener name="aviso no centro">
        {({ isOpen, close }) => (
          <DialogWarning
            visible={isOpen}
            handleClose={close}
            position="center"
            title="Ops!"
            description="Não foi possível falar com o estabelecimento. Tente de novo em alguns minutos."
            primaryButton={{ textOne: 'entendi', colorScheme: 'white', onPress: close }}
            secondaryButton={{ textTwo: 'fechar', colorScheme: 'transparentGray', onPress: close }}
          />
        )}
      </Opener>
      <Opener name="o que foi pedido falhou">
        {({ isOpen, close }) => (
          <DialogFailure visible={isOpen} handleClose={close} description="Por favor, tente novamente mais tarde." />
        )}
      </Opener>
      <Opener name="com conteúdo próprio, sem botões">
        {({ isOpen, close }) => (
          <DialogWarning
            visible={isOpen}
            handleClose={close}
            position="center"
            titleColor="purple"
            titleStyle={{ fontSize: tipografy.sizeTitle02 }}
            title={'Cupom de\nprimeira compra'}
            descriptionElement={
              <Text face="montserratBold" size="sizeBody" color="brand20" style={styles.text}>
                R$ 10,00
              </Text>
            }
            description="Vale até domingo, em todos os estabelecimentos."
          />
        )}
      </Opener>
      <Opener name="novidades da versão">
        {({ isOpen, close }) => (
          <DialogWarning
            visible={isOpen}
            handleClose={close}
            position="center"
            scrollEnabled
            title="Novidades"
            description={updateNotes.join('\n')}
            primaryButton={{ textOne: 'atualizar', onPress: close }}
          />
        )}
      </Opener>
      <Opener name="enquanto envia">{({ isOpen, close }) => <Sending isOpen={isOpen} close={close} />}</Opener>
    </View>
  ),

  // Each option closes the sheet through its own `onPress`, separately from `onClose`. The second
  // case leaves out `title` to show the sheet without one given.
  actionSheet: () => (
    <View style={styles.section}>
      <Opener name="item do carrinho">
        {({ isOpen, close }) => (
          <ActionSheet
            visible={isOpen}
            onClose={close}
            title="2x Pizza grande metade calabresa, metade quatro queijos"
            options={[
              { option: 'editar item', onPress: close },
              { option: 'excluir item', onPress: close },
            ]}
          />
        )}
      </Opener>
      <Opener name="sem título próprio">
        {({ isOpen, close }) => (
          <ActionSheet visible={isOpen} onClose={close} options={[{ option: 'editar', onPress: close }]} />
        )}
      </Opener>
    </View>
  ),

  // The negative margin cancels the page's padding of 16, so the slides can use the full width of
  // the screen.
  carousel: () => (
    <View style={{ marginHorizontal: -16 }}>
      <Carousel
        data={steps}
        renderItem={({ item }) => (
          <Text size="sizeBody" style={styles.text}>
            {item.text}
          </Text>
        )}
      />
    </View>
  ),
};

/**
 * A question whose answer takes time, played with a timer. It is a component of its own because
 * the waiting state needs a hook, which can't stand in the function given to `Opener`: that one is
 * called as plain code, not rendered.
 */
function Sending({ isOpen, close }: Opening) {
  // Drives two things at once: the button's loading look and the lock on closing by the mark, the
  // backdrop or the back key.
  const [isSending, setIsSending] = useState(false);
  // Locks at once, then unlocks and closes after 3000 ms. `close` is the `Opener`'s own function
  // and is called directly, so the dialog's lock does not stand in its way.
  const send = () => {
    setIsSending(true);
    setTimeout(() => {
      // The component outlives the hiding of its dialog, and its state with it. Without this
      // reset, the next opening would start out loading and refuse to close.
      setIsSending(false);
      close();
    }, 3000);
  };
  return (
    <DialogWarning
      visible={isOpen}
      handleClose={close}
      isHandleCloseDisabled={isSending}
      title="Cancelar o pedido?"
      description="Depois de confirmar, nada fecha esta janela até a resposta chegar."
      primaryButton={{ textOne: 'sim,', textTwo: 'cancelar pedido', loading: isSending, onPress: send }}
    />
  );
}
