using Zephra.UI;

namespace Zephra.Account;

/// <summary>Keeps players from telling others their password, and warns them when a text has its beginning.</summary>
public sealed class CheckForPassword
{
    private const int DefaultCharCountMatch = 4;
    private const string Hidden = "###";

    private static readonly StaticState<CheckForPassword> Current = new(() => new CheckForPassword());

    private readonly int charCountConsideredMatch =
        ServiceLocator.GetInstance<IConfigProvider>().Get("char_count_considered_password_match", DefaultCharCountMatch);

    private CheckForPassword()
    {
    }

    public static CheckForPassword Instance => Current.Value;

    private static Login? Login => DataModels.Get<UserSession>().Login;

    private static string Password => Login?.Password ?? "";

    /// <summary>Whether a text contains the player's password, or its first characters if he has chosen it himself. That of a guest is made up.</summary>
    public bool HasPasswordIn(string strText) => Password.Length >= charCountConsideredMatch
        && (IsWholePasswordIn(strText) || (Login is { IsGuest: false } && strText.Contains(Password[..charCountConsideredMatch], StringComparison.Ordinal)));

    /// <summary>
    /// Whether the text contains the whole password, whatever letters are capital. Its beginning alone may be an ordinary word.
    /// </summary>
    public static bool IsWholePasswordIn(string? text) => Password.Length > 0 && text?.Contains(Password, StringComparison.OrdinalIgnoreCase) == true;

    /// <summary>Replaces the whole password. What stands there instead does not tell its length.</summary>
    public static string Hide(string text) => IsWholePasswordIn(text) ? text.Replace(Password, Hidden, StringComparison.OrdinalIgnoreCase) : text;

    /// <summary>
    /// Warns the player. If the text has only the beginning of his password, he may send it anyway. The callback gets his decision, and the text or an empty
    /// string.
    /// </summary>
    public void OpenPasswordWarningPopup(string strText, Action<bool, string> callback)
    {
        var popup = GenericPopupBuilder.Create()
            .WithHeader("ZEP_PASSWORD_WARNING_TITLE")
            .WithBody("ZEP_PASSWORD_WARNING")
            .WithAcceptButton("ZEP_I_UNDERSTAND", _ => callback(false, ""));
        if (!IsWholePasswordIn(strText))
            popup.WithDeclineButton("ZEP_SEND_ANYWAY", _ => callback(true, strText));
        popup.Build()
            .Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, CancellationToken.None)
            .Detach("The player was not warned of his password in a text");
    }
}
