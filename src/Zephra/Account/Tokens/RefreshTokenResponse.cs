using Zephra.Net;

namespace Zephra.Account;

public sealed class RefreshTokenResponse
{
    public bool Success { get; init; }

    public long StatusCode { get; init; }

    /// <summary>The service's reason for a refusal; null if it gave none.</summary>
    public RefreshTokenError? TokenError { get; init; }

    /// <summary>The new tokens; null after a failure.</summary>
    public TokenInfo? TokenInfo { get; init; }

    public HttpResponseData? RawHttpResponse { get; init; }
}
