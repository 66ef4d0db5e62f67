using Zephra.Account;

namespace Vyx2.Creations;

/// <summary>Warns the player if he has typed his own password into a text that others will read.</summary>
internal static class PasswordWarning
{
    /// <summary>Checks the text. If the check fails, no warning is shown.</summary>
    public static async Task ShowIfNeeded(string text, CancellationToken token)
    {
        try
        {
            if (await CheckForPassword.Instance.HasPasswordIn(text, token))
                CheckForPassword.Instance.OpenPasswordWarningPopup(text, static (_, _) => { });
        }
        catch (Exception e) when (e is OperationCanceledException or ServiceException)
        {
            Log.Info("A text was not searched for the password.");
        }
    }
}
