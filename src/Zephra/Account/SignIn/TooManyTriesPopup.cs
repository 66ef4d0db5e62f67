using Zephra.UI;

namespace Zephra.Account;

/// <summary>Says how long a player has to wait before his password is looked at again.</summary>
internal static class TooManyTriesPopup
{
    public static void Open(int minutes) => GenericPopupBuilder.Create()
        .WithHeader("ZEP_TOO_MANY_TRIES_TITLE")
        .WithBody("ZEP_TOO_MANY_TRIES{0}", [minutes])
        .WithAcceptButton("OK")
        .Build()
        .Open(nameof(UIConfig.FixedLayers.Critical), PersistentState.PERSISTANT, CancellationToken.None)
        .Detach("The player was not told how long he has to wait");
}
