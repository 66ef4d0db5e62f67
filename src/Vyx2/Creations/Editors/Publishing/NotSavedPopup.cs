using Zephra.Creations;
using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Tells the player that his work was not saved, and why, if he can do something about it.</summary>
internal static class NotSavedPopup
{
    private const string NoNewWordsKey = "VYX2_UGC_NO_NEW_WORDS";

    public static void Open(Exception reason)
    {
        if (reason is FormerFriendsException former)
            Name(former).Detach("The player does not know whom he can't show");
        else
            Show(Explain(reason));
    }

    /// <summary>Asks whether to take former friends out of a work (true) or to keep it from others (false). Null if the player has decided nothing.</summary>
    public static async Task<bool?> AskAbout(FormerFriendsException former, CancellationToken token) =>
        await (await Naming(former, token)).WithBackButton().WithCloseOnOverlayClick().Ask("VYX2_UGC_TAKE_OUT", "VYX2_UGC_ONLY_FOR_ME", token);

    /// <summary>For a public creation whose new title others may not read now.</summary>
    public static void OpenForNewWords() => Show(NoNewWordsKey);

    private static async Task Name(FormerFriendsException former) =>
        await (await Naming(former, CancellationToken.None)).WithAcceptButton("OK").OpenAndWait(PersistentState.NOT_PERSISTANT, CancellationToken.None);

    private static async Task<GenericPopupBuilder> Naming(FormerFriendsException former, CancellationToken token)
    {
        var players = await ProfileManager.Instance.GetProfilesFromCacheOrService(former.Players, token);
        var names = string.Join(", ", players.Select(player => player.Name).Where(name => !string.IsNullOrEmpty(name)));
        var popup = GenericPopupBuilder.Create().WithHeader("VYX2_COMPETITION_PRIVATE_HEADLINE");

        // Whose account is gone has no name any more.
        return names.Length > 0 ? popup.WithBody("VYX2_UGC_FORMER_FRIENDS_{0}", [names]) : popup.WithBody("VYX2_UGC_SHOWS_WHO_LEFT");
    }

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
