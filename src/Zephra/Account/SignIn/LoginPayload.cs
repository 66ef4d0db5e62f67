namespace Zephra.Account;

/// <summary>What a step of the sign-in needs; each needs only some of it.</summary>
public sealed class LoginPayload
{
    public UserSession? SessionData { get; init; }

    public CreateLoginPayload? CreateLoginPayload { get; init; }

    public LoginHistoryData? HistoryData { get; init; }

    public LoginData? LoginData { get; init; }

    public LoginResult? LoginResult { get; init; }
}
