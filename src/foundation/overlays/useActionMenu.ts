import {useActionSheet} from './ActionSheet';

export interface MenuAction {
  title: string;
  /** Runs once the menu is gone, so it may open a sheet or navigate. */
  onPress: () => unknown;
  /** Shown in red; one per menu. */
  isDestructive?: boolean;
}

/**
 * An action sheet without index arithmetic. It adds "Cancel" and skips falsy entries:
 *
 *     const openMenu = useActionMenu();
 *     openMenu([{title: 'Edit', onPress: edit}, isOwner && {title: 'Delete', onPress: remove, isDestructive: true}]);
 */
export function useActionMenu() {
  const actionSheet = useActionSheet();

  return function openMenu(
    entries: readonly (MenuAction | false | null | undefined)[],
    {title, cancelTitle = 'Cancel'}: {title?: string; cancelTitle?: string} = {},
  ) {
    const actions = entries.filter((entry) => !!entry);
    actionSheet.open({
      title,
      options: [...actions.map((action) => action.title), cancelTitle],
      cancelButtonIndex: actions.length,
      destructiveButtonIndex: actions.findIndex((action) => action.isDestructive),
      onPress: (index) => actions[index]?.onPress(),
    });
  };
}
