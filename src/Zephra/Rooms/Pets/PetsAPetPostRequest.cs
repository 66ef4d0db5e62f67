using Newtonsoft.Json;
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Rooms;

/// <summary>Tells the backend that the player pets a pet.</summary>
public sealed class PetsAPetPostRequest : ServiceBaseRequest<PetInteractionResponse>
{
    public PetsAPetPostRequest(string petId)
        : base(DataModels.Get<DiscoveryDataModel>().GetPets(), needsAuthorization: true)
    {
        // The id comes from another player and must not change the path of the request.
        if (petId is "" or "." or "..")
            throw new ArgumentException($"\"{petId}\" is no id of a pet.", nameof(petId));

        Request.Url = $"{BaseUrl}/v1/pets/{Uri.EscapeDataString(petId)}/interactions";
        Request.Verb = "POST";
        Request.SetBody(JsonText.Write(new Dictionary<string, object?>
        {
            ["profileId"] = DataModels.Get<UserSession>().Profile?.Id,
            ["gameId"] = GameConfig.Instance.EnvironmentConfig.GameId,
        }));
    }

    protected override PetInteractionResponse? GetSuccessValue(HttpResponseData response) =>
        JsonConvert.DeserializeObject<PetInteractionResponse>(((HttpResponseDataText)response).Text!);
}
