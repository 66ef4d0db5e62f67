using Zephra.UI;

namespace Vyx2.Account;

/// <summary>Tells the player that something went wrong while he was entering the game, and lets him try again.</summary>
public static class RetryPopup
{
    /// <param name="code">Shown to the player, so that the support can tell what went wrong.</param>
    /// <param name="retry">Runs if the player wants to try again. Not called after he was signed out, because it would fail each time.</param>
    public static async Task Open(string code, Action retry)
    {
        if (!Current.IsSignedIn)
            return;

        await GenericPopupBuilder.Create()
            .WithHeader("VYX2_SOMETHINGWENTWRONG")
            .WithBody("Code: " + code)
            .WithAcceptButton("VYXMOBILE_INAPP_RETRY", _ => Retry())
            .Build()
            .Open("Critical", PersistentState.NOT_PERSISTANT, CancellationToken.None);

        void Retry()
        {
            if (Current.IsSignedIn)
                retry();
        }
    }
}
