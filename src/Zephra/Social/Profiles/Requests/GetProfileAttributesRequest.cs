using Zephra.Net;

namespace Zephra.Social;

/// <summary>Fetches a player's attributes; throws if he has none. Without a game id, the current game is used.</summary>
public sealed class GetProfileAttributesRequest(string? profileId, string? gameId = null)
    : ProfileAttributesRequest(profileId, string.IsNullOrEmpty(gameId) ? null : gameId)
{
    protected override ProfileAttributes GetFailureValue(HttpResponseData httpResponse) => throw (httpResponse.StatusCode == 404
        ? new NoProfileForGameServiceException()
        : new ServiceException(httpResponse.ErrorMessage));
}
