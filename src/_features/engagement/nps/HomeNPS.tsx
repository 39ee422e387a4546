/*
 * Ties the NPS campaign in the store to the window that asks for the score. Visibility and texts
 * come from the store, and an answer or a close goes back to it as an action. Nothing is kept
 * here, so the window closes only through a change there or in the prompt's turn.
 */
import { ModalWindow } from '@/_components';
import { FailsAlone } from '@/_components/failsAlone';
import { usePromptTurn } from '@/_features/prompts/usePromptTurn';
import { normalizeWidPx } from '@/config/theme';
import { useAppDispatch, useAppSelector } from '@/store';
import { sendNPSAnswer, setNPSCampaignModalVisibility } from '@/store/actions/eggActions';
import { SmileSvg } from '../drawings';
import { NPSModal } from './NPSModal';

const IMAGE = normalizeWidPx(45);

/** How likely the person is to recommend the app. */
export function HomeNPS() {
  const dispatch = useAppDispatch();
  const { NPSCampaignModalIsVisible, askingCampaigns, ...egg } = useAppSelector((state) => state.egg);
  // The flag in the store is only a request: the window follows what the hook makes of it.
  const isShown = usePromptTurn(NPSCampaignModalIsVisible);
  const close = () => dispatch(setNPSCampaignModalVisibility(false));
  // The campaign is the key of the form, so another campaign starts with no score and no motive.
  return (
    <FailsAlone subject={askingCampaigns.NPS} onFailure={close}>
      <ModalWindow
        visible={isShown}
        onRequestClose={() => {
          // Stays open while an answer is being sent. Its buttons can't close it then either.
          if (!egg.isSendindNPSAnswer) close();
        }}
        aria-label="Sua opinião vale muito!"
      >
        <NPSModal
          key={askingCampaigns.NPS}
          mainTitleRegularText="Sua opinião"
          mainTitleBoldText=" vale muito!"
          titleImage={<SmileSvg width={IMAGE} height={IMAGE} />}
          scaleQuestion={egg.perguntaEscala}
          motiveQuestion={egg.perguntaMotivo}
          motiveCharLimit={250}
          closeButtonMustAppear
          isSendingNPSAnswer={egg.isSendindNPSAnswer}
          onPressAnswer={(score, motive) => dispatch(sendNPSAnswer(score, motive))}
          onPressClose={close}
        />
      </ModalWindow>
    </FailsAlone>
  );
}
