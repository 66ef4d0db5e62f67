using Zephra.UI;

namespace Vyx2.Startup;

/// <summary>Tells the player that the game cannot write to its folder, so that everything he does will be forgotten.</summary>
public static class ForgetfulGamePopup
{
    public static void Open(string folder) => GenericPopupBuilder.Create()
        .WithHeader("VYX2_NOTHING_KEPT_TITLE")
        .WithBody("VYX2_NOTHING_KEPT", [StorageProblem.Shorten(folder)])
        .WithAcceptButton("VYX2_OK")
        .Build()
        .Open("Critical", PersistentState.PERSISTANT, CancellationToken.None)
        .Detach("The player is not told that nothing will be kept");
}
