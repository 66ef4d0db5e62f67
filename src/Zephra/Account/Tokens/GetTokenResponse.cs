namespace Zephra.Account;

public sealed class GetTokenResponse
{
    /// <summary>Null where the service is out of reach or gives no reason.</summary>
    public GetTokenResponseError? ErrorMessage { get; init; }

    /// <summary>For how long nobody gets in with this name, because too many wrong passwords have come.</summary>
    public int MinutesToWait { get; init; }

    /// <summary>Only after a success.</summary>
    public TokenInfo? TokenInfo { get; init; }
}
