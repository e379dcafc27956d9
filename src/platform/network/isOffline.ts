import { network } from '@/platform/network';

let isConnected: boolean | null = null;
network.subscribe((state) => void ({ isConnected } = state));

export const isOffline = () => isConnected === false;
