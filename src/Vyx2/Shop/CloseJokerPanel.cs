/*
 * Tries to close the scene's UI that has one fixed id.
 */
using Vyx2.Utilities;

namespace Vyx2.Shop;

public static class CloseJokerPanel
{
    public static void Dispatch() => UIUtility.TryCloseUiOnScene("123732fe-a8d4-46c2-ac2c-fdcb704d9123");
}
