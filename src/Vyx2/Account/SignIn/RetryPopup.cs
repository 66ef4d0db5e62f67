using Zephra.UI;

namespace Vyx2.Account;

/// <summary>Tells a player on his way into the game that something went wrong, and lets him try it again.</summary>
public static class RetryPopup
{
    /// <param name="code">Tells the support what it was.</param>
    /// <param name="retry">Runs when the player wants to, unless he has been signed out: then it could only fail again, for ever.</param>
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
