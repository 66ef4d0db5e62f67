using Zephra.UI;

namespace Zephra.Account;

/// <summary>Tells a player how long he has to wait after too many wrong passwords.</summary>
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
