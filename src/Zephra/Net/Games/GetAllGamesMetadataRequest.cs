/*
 * Asks for the games without authorization and stores them in the shared GamesMetadata; the
 * request's own result is only a success flag.
 */
namespace Zephra.Net;

/// <summary>Fetches the list of games into <see cref="GamesMetadata"/>.</summary>
public sealed class GetAllGamesMetadataRequest : ServiceBaseRequest<bool>
{
    public GetAllGamesMetadataRequest()
        : base(DataModels.Get<DiscoveryDataModel>().GetGameMetadata(), needsAuthorization: false) =>
        Request.Url = BaseUrl + "/v1/games/";

    protected override bool GetSuccessValue(HttpResponseData response)
    {
        // Stored before the result is returned, so the caller can read the games at once.
        DataModels.Get<GamesMetadata>().FromString(((HttpResponseDataText)response).Text);
        return response.Success;
    }
}
