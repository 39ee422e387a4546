import { type ComponentType, createContext } from 'react';
import { Modal, type ModalProps } from 'react-native';

/** What dialogs open in. Whoever shows them above other open dialogs may need another kind of window. */
export const WindowKind = createContext<ComponentType<ModalProps>>(Modal);
