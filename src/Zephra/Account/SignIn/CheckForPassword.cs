using Zephra.UI;

namespace Zephra.Account;

/// <summary>Warns players who are about to write the beginning of their password in a text for others.</summary>
public sealed class CheckForPassword
{
    private const int DefaultCharCountMatch = 4;

    private static readonly StaticState<CheckForPassword> Current = new(() => new CheckForPassword());

    private readonly int charCountConsideredMatch =
        ServiceLocator.GetInstance<IConfigProvider>().Get("char_count_considered_password_match", DefaultCharCountMatch);

    private CheckForPassword()
    {
    }

    public static CheckForPassword Instance => Current.Value;

    private static string Password => DataModels.Get<UserSession>().Login?.Password ?? "";

    /// <summary>Whether a registered player's text contains the first characters of his password.</summary>
    public async Task<bool> HasPasswordIn(string strText, CancellationToken token) =>
        await ServiceLocator.GetInstance<IPrivacyController>().UserCompletedRegistration(token) && Password.Length >= charCountConsideredMatch &&
            strText.Contains(Password[..charCountConsideredMatch], StringComparison.Ordinal);

    /// <summary>Whether the text contains the whole password. Its beginning alone may be an ordinary word.</summary>
    public static bool IsWholePasswordIn(string? text) => Password.Length > 0 && text?.Contains(Password, StringComparison.Ordinal) == true;

    /// <summary>Asks the player whether to send the text anyway. The callback gets his decision, and the text or an empty string.</summary>
    public void OpenPasswordWarningPopup(string strText, Action<bool, string> callback) => GenericPopupBuilder.Create()
        .WithHeader("ZEP_PASSWORD_WARNING_TITLE")
        .WithBody("ZEP_PASSWORD_WARNING")
        .WithAcceptButton("ZEP_I_UNDERSTAND", _ => callback(false, ""))
        .WithDeclineButton("ZEP_SEND_ANYWAY", _ => callback(true, strText))
        .Build()
        .Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, CancellationToken.None)
        .Detach("The player was not asked about his password in a text");
}
