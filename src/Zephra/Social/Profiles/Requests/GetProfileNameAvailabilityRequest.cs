/*
 * Sends a name with the game and culture to the availability check, which needs no authorization,
 * and reads the JSON answer into a UserNameValidationResponse.
 */
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Social;

/// <summary>Asks whether a new player can have a name, and for suggestions if he cannot.</summary>
public sealed class GetProfileNameAvailabilityRequest : ServiceBaseRequest<UserNameValidationResponse>
{
    public GetProfileNameAvailabilityRequest(string name, string culture)
        : base(DataModels.Get<DiscoveryDataModel>().GetProfileIdentity(), needsAuthorization: false)
    {
        // Uri.EscapeDataString throws on null, so a missing game id is sent as empty text.
        var gameId = GameConfig.Instance.EnvironmentConfig.GameId ?? "";
        // Escaping keeps a name in its own parameter: "A&B" is sent as "A%26B".
        Request.Url = $"{BaseUrl}/v1/profiles/names/availability?gameId={Uri.EscapeDataString(gameId)}" +
            $"&name={Uri.EscapeDataString(name)}&culture={Uri.EscapeDataString(culture)}";
    }

    protected override UserNameValidationResponse? GetSuccessValue(HttpResponseData response)
    {
        var answer = JsonConvert.DeserializeObject<UserNameValidationResponse>(((HttpResponseDataText)response).Text!);
        // Marks that the service answered, not that the name is free. GetFailureValue leaves the
        // flag unset.
        if (answer is not null)
            answer.Success = true;
        return answer;
    }

    protected override UserNameValidationResponse GetFailureValue(HttpResponseData httpResponse) => new();
}
