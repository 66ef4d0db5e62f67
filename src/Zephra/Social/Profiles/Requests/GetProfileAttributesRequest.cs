using Zephra.Net;

namespace Zephra.Social;

/// <summary>Asks for the attributes of a player who has to have some; without a game it means this one.</summary>
public sealed class GetProfileAttributesRequest(string? profileId, string? gameId = null)
    : ProfileAttributesRequest(profileId, string.IsNullOrEmpty(gameId) ? null : gameId)
{
    protected override ProfileAttributes GetFailureValue(HttpResponseData httpResponse) => throw (httpResponse.StatusCode == 404
        ? new NoProfileForGameServiceException()
        : new ServiceException(httpResponse.ErrorMessage));
}
