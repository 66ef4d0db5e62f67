/*
 * Closes the item panel by its loadable id, so callers need no reference.
 */
using Vyx2.UI;

namespace Vyx2.Shops;

public static class CloseJokerPanel
{
    public static void Dispatch() => UIUtility.TryCloseUiOnScene(JokerPanelBase.LoadableId);
}
