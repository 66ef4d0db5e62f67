using Vyx2.UI;

namespace Vyx2.Shops;

public static class CloseJokerPanel
{
    public static void Dispatch() => UIUtility.TryCloseUiOnScene("123732fe-a8d4-46c2-ac2c-fdcb704d9123");
}
