namespace Zephra.Account;

public sealed class GetTokenResponse
{
    /// <summary>The service's reason for a refusal; null if it gave none or could not be reached.</summary>
    public GetTokenResponseError? ErrorMessage { get; init; }

    /// <summary>Minutes until this login can be tried again after too many wrong passwords; 0 if the player need not wait.</summary>
    public int MinutesToWait { get; init; }

    /// <summary>The player's tokens; null after a failure.</summary>
    public TokenInfo? TokenInfo { get; init; }
}
