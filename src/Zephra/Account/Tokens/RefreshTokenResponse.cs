using Zephra.Net;

namespace Zephra.Account;

public sealed class RefreshTokenResponse
{
    public bool Success { get; init; }

    public long StatusCode { get; init; }

    /// <summary>Why the player stays out, where the service says so.</summary>
    public RefreshTokenError? TokenError { get; init; }

    /// <summary>Only after a success.</summary>
    public TokenInfo? TokenInfo { get; init; }

    public HttpResponseData? RawHttpResponse { get; init; }
}
