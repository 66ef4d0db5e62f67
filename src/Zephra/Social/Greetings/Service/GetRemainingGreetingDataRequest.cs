/*
 * Builds the address from the current profile and game, adds the greeting type as a parameter and
 * reads the JSON answer into a RemainingGreetingDataResponse.
 */
using Newtonsoft.Json;
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Social;

/// <summary>Asks how many greetings of one type the player has left.</summary>
public sealed class GetRemainingGreetingDataRequest : ServiceBaseRequest<RemainingGreetingDataResponse>
{
    public GetRemainingGreetingDataRequest(string greetingType)
        : base(DataModels.Get<DiscoveryDataModel>().GetProfileGreetings(), needsAuthorization: true)
    {
        SetPath("v1", "profiles", ServiceHelper.CurrentProfileId, "games", ServiceHelper.CurrentGameId, "greetings", "remaining");
        Request.AddParameter("greetingType", greetingType);
    }

    /// <summary>
    /// The cast throws if the response isn't a text response. A missing text is replaced because
    /// DeserializeObject doesn't accept null.
    /// </summary>
    protected override RemainingGreetingDataResponse? GetSuccessValue(HttpResponseData response) =>
        JsonConvert.DeserializeObject<RemainingGreetingDataResponse>(((HttpResponseDataText)response).Text ?? "");
}
