import { type ComponentType, createContext } from 'react';
import type { ModalProps } from 'react-native';
import { Window } from '@/platform/window';

/** What dialogs open in. Whoever shows them above other open dialogs may need another kind of window. */
export const WindowKind = createContext<ComponentType<ModalProps>>(Window);
