using Zephra.UI;

namespace Vyx2.Startup;

/// <summary>Helps a player to a new password for whom the program was started with his name.</summary>
public static class PasswordPage
{
    /// <param name="player">The name that was given.</param>
    /// <param name="address">The page on which he chooses a new password; null if no registered player has this name.</param>
    public static void Open(string player, string? address)
    {
        if (address is not null)
        {
            URLEventHandler.Open(address).Detach("The player was not told that a page did not open");
            return;
        }

        GenericPopupBuilder.Create()
            .WithHeader("VYX2_PASSWORD_FOR_NOBODY_TITLE")
            .WithBody("VYX2_PASSWORD_FOR_NOBODY", [player])
            .WithAcceptButton("VYX2_OK")
            .Build()
            .Open("Critical", PersistentState.PERSISTANT, CancellationToken.None)
            .Detach("Nobody was told that the name is not known");
    }
}
