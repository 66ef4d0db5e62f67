/*
 * Asks for a player name that suits the current game and a culture, without needing authorization.
 * The response text is handed to NameSuggestion as it is.
 */
using Zephra.Net;

namespace Zephra.Social;

public sealed class GetNameSuggestionRequest : ServiceBaseRequest<NameSuggestion>
{
    public GetNameSuggestionRequest(string culture)
        : base(DataModels.Get<DiscoveryDataModel>().GetProfileIdentity(), needsAuthorization: false)
    {
        Request.Url = BaseUrl + "/v1/profiles/names/suggestions/";
        Request.AddParameter("gameId", GameConfig.Instance.EnvironmentConfig.GameId);
        Request.AddParameter("culture", culture);
    }

    protected override NameSuggestion GetSuccessValue(HttpResponseData response) => new(((HttpResponseDataText)response).Text);

    /// <summary>
    /// A failed request still gives an object, built from null, rather than no object.
    /// </summary>
    protected override NameSuggestion GetFailureValue(HttpResponseData httpResponse) => new(null);
}
