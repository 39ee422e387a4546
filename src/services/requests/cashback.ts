import type { ApiResponse, CashbackBalance, CashbackStatementPage, CashbackTransaction, Id } from '@/records';
import { serverPath } from '@/services/http/serverPath';
import { client } from './client';

export const cashbackRequests = {
  setCashbackUsuario: (isOn: boolean) =>
    client().put<ApiResponse>(serverPath`/cashback/set-cashback-usuario?cashbackAtivo=${isOn}`),

  getCashbackSaldo: () => client().get<ApiResponse<CashbackBalance>>('/cashback/get-cashback-saldo'),

  getCashbackSaldoPendente: () => client().get<ApiResponse<CashbackBalance>>('/cashback/get-cashback-saldo-agendado'),

  getCashbackExtratosPagined: (limit: number, offset: number) =>
    client().get<ApiResponse<CashbackStatementPage>>(
      serverPath`/cashback/get-cashback-extrato?limit=${limit}&offset=${offset}`,
    ),

  getCashbackTransacao: (entryId: Id) =>
    client().get<ApiResponse<CashbackTransaction>>(serverPath`/cashback/get-cashback-transacao?buscaTag=${entryId}`),
};
