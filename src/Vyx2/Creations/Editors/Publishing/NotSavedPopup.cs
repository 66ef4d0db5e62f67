using Zephra.Creations;
using Zephra.Net;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Tells the player that his work was not saved, and why, if he can do something about it.</summary>
internal static class NotSavedPopup
{
    private const string NoNewWordsKey = "VYX2_UGC_NO_NEW_WORDS";

    public static void Open(Exception reason) => Show(Explain(reason));

    /// <summary>For a public creation whose new title others may not read now.</summary>
    public static void OpenForNewWords() => Show(NoNewWordsKey);

    private static void Show(string key) =>
        GenericPopupHelper.ShowPopup("ZEP_ERROR_TITLE", key, "OK", closeClickOutside: false, PersistentState.NOT_PERSISTANT);

    private static string Explain(Exception reason) => reason switch
    {
        StoreFullException => "VYX2_UGC_SHELF_FULL",
        DiskFullException => "VYX2_UGC_DISK_FULL",
        NotChangeableException => "VYX2_UGC_NOT_CHANGEABLE",
        WordsRefusedException => "VYX2_UGC_WORDS_REFUSED",
        NoNewWordsException => NoNewWordsKey,
        ServiceUnreachableException => "VYX2_UGC_NOT_SENT",
        _ => "ZEP_GENERIC_LOGIN_ERROR",
    };
}
