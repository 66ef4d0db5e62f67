using Zephra.Account;

namespace Vyx2.Creations;

/// <summary>Warns the player if he has typed his own password into a text that others will read.</summary>
internal static class PasswordWarning
{
    /// <summary>Checks the text. If the check fails, no warning is shown.</summary>
    /// <param name="takeBack">Removes the text. Called after the warning if it has the whole password.</param>
    public static async Task ShowIfNeeded(string text, Action takeBack, CancellationToken token)
    {
        try
        {
            if (await CheckForPassword.Instance.HasPasswordIn(text, token))
                CheckForPassword.Instance.OpenPasswordWarningPopup(text, (_, _) =>
                {
                    if (!token.IsCancellationRequested && CheckForPassword.IsWholePasswordIn(text))
                        takeBack();
                });
        }
        catch (Exception e) when (e is OperationCanceledException or ServiceException)
        {
            Log.Info("A text was not searched for the password.");
        }
    }
}
