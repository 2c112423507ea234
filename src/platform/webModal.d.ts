// What `Modal` takes from browser libraries that bring no types.

declare module 'react-dom' {
  export const createPortal: (
    children: import('react').ReactNode,
    container: Element,
  ) => import('react').ReactPortal;
}

declare module 'react-native-web/dist/exports/Modal/*' {
  const Part: import('react').ComponentType<import('react-native').ModalProps & { active?: boolean }>;
  export default Part;
}
