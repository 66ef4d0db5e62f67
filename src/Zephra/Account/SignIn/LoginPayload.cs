namespace Zephra.Account;

/// <summary>The data for a step of the sign-in; each step uses only some of the properties.</summary>
public sealed class LoginPayload
{
    public UserSession? SessionData { get; init; }

    public CreateLoginPayload? CreateLoginPayload { get; init; }

    public LoginHistoryData? HistoryData { get; init; }

    public LoginData? LoginData { get; init; }

    public LoginResult? LoginResult { get; init; }
}
