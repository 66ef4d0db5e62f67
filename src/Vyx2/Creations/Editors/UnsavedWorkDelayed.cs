using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Tells the player that his unsaved work could not be loaded this time, and that it is still kept on this machine.</summary>
internal static class UnsavedWorkDelayed
{
    public static void Tell() =>
        GenericPopupHelper.ShowPopup("ZEP_ERROR_TITLE", "VYX2_UGC_UNSAVED_DELAYED", "OK", closeClickOutside: true, PersistentState.NOT_PERSISTANT);
}
