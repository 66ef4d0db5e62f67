using Zephra.Net;

namespace Zephra.Social;

/// <summary>Fetches a player's attributes; throws if he has none. Without a game id, the current game is used.</summary>
public sealed class GetProfileAttributesRequest(string? profileId, string? gameId = null)
    : ProfileAttributesRequest(profileId, string.IsNullOrEmpty(gameId) ? null : gameId)
{
    protected override ProfileAttributes GetFailureValue(HttpResponseData httpResponse) => throw (httpResponse.StatusCode == 404
        ? new NoProfileForGameServiceException()
        : new ServiceException(httpResponse.ErrorMessage));

    /// <summary>Only a service that says so has nothing. An answer can also have lost its content on the way.</summary>
    protected override ProfileAttributes GetEmptyValue() => HttpResponse!.HasNoContent() ? throw new NoProfileForGameServiceException() : base.GetEmptyValue();
}
