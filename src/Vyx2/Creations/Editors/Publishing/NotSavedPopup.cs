using Zephra.Creations;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Tells the player that his work was not saved, and why, if he can do something about it.</summary>
internal static class NotSavedPopup
{
    public static void Open(Exception reason) => GenericPopupHelper.ShowPopup(
        "ZEP_ERROR_TITLE", reason is StoreFullException ? "VYX2_UGC_SHELF_FULL" : "ZEP_GENERIC_LOGIN_ERROR", "OK", closeClickOutside: false, PersistentState.NOT_PERSISTANT);
}
