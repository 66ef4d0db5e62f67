using Zephra.Account;

namespace Vyx2.Creations;

/// <summary>Warns a player who writes his own password where others will read it.</summary>
internal static class PasswordWarning
{
    /// <summary>Without an answer the text counts as harmless.</summary>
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
