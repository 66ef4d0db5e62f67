using Zephra.Creations;
using Zephra.Net;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Tells the player that his work was not saved, and why, if he can do something about it.</summary>
internal static class NotSavedPopup
{
    public static void Open(Exception reason) =>
        GenericPopupHelper.ShowPopup("ZEP_ERROR_TITLE", Explain(reason), "OK", closeClickOutside: false, PersistentState.NOT_PERSISTANT);

    private static string Explain(Exception reason) => reason switch
    {
        StoreFullException => "VYX2_UGC_SHELF_FULL",
        DiskFullException => "VYX2_UGC_DISK_FULL",
        NotChangeableException => "VYX2_UGC_NOT_CHANGEABLE",
        WordsRefusedException => "VYX2_UGC_WORDS_REFUSED",
        NoNewWordsException => "VYX2_UGC_NO_NEW_WORDS",
        ServiceUnreachableException => "VYX2_UGC_NOT_SENT",
        _ => "ZEP_GENERIC_LOGIN_ERROR",
    };
}
