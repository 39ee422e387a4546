/** What the person agrees to. The text is only shown: the switch below it is the consent that the server gets. */
export const SCR_CONSENT = {
  clause: '1.',
  authorisation:
    'Autorizo a instituição financeira concedente do crédito e as empresas do grupo econômico do Tarvo Delivery, assim entendidas as suas controladoras, controladas, coligadas e parceiras, a consultar os débitos e as responsabilidades decorrentes de operações de crédito, bem como os registros de medidas judiciais, que constem em meu nome no Sistema de Informações de Créditos (SCR), gerido pelo Banco Central do Brasil, ou nos sistemas que venham a complementá-lo ou a substituí-lo.',
  leadIn: 'Declaro estar ciente de que:',
  points: [
    'a) o SCR tem por finalidade fornecer informações ao Banco Central do Brasil para o monitoramento do crédito no sistema financeiro e para o exercício de suas atividades de fiscalização, nos termos do parágrafo 1º do artigo 1º da Lei Complementar nº 105, de 10 de janeiro de 2001;',
    'b) posso consultar os dados que constam em meu nome no SCR por meio do Registrato, sistema do Banco Central do Brasil;',
    'c) pedidos de correção, de exclusão e manifestações de discordância sobre as informações do SCR devem ser dirigidos à instituição que originou a operação de crédito, por requerimento escrito e fundamentado ou, quando for o caso, pela respectiva decisão judicial;',
    'd) qualquer consulta ao SCR depende da minha prévia autorização;',
    'e) a instituição que originou a operação de crédito é obrigada a remeter ao SCR as informações sobre as operações que concede;',
    'f) mais informações sobre o SCR podem ser obtidas na página do Banco Central do Brasil na internet (www.bcb.gov.br).',
  ],
};
