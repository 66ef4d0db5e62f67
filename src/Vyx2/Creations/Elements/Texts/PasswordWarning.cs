using Zephra.Account;

namespace Vyx2.Creations;

/// <summary>Warns the player if he has typed his own password into a text that others will read.</summary>
internal static class PasswordWarning
{
    /// <param name="takeBack">Removes the text. Called after the warning if it has the whole password.</param>
    public static void ShowIfNeeded(string text, Action takeBack, CancellationToken token)
    {
        if (!CheckForPassword.Instance.HasPasswordIn(text))
            return;

        CheckForPassword.Instance.OpenPasswordWarningPopup(text, (_, _) =>
        {
            if (!token.IsCancellationRequested && CheckForPassword.IsWholePasswordIn(text))
                takeBack();
        });
    }
}
