import type { ApiResponse, LotteryBanner } from '@/records';
import { client } from './client';

export const lotteryRequests = {
  getLotteryBanner: () => client().get<ApiResponse<LotteryBanner>>('/lotteries/banner'),
};
