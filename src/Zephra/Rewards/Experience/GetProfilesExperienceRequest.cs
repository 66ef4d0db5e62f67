/*
 * Loads the experience of several players with one POST, whose body pairs the game's id with each
 * profile id.
 */
using Zephra.Net;

namespace Zephra.Rewards;

public sealed class GetProfilesExperienceRequest : ServiceBaseRequest<List<ProfileExperienceData>>
{
    public GetProfilesExperienceRequest(IEnumerable<string> profileIds)
        : base(DataModels.Get<DiscoveryDataModel>().GetExperience(), needsAuthorization: true)
    {
        var gameId = GameConfig.Instance.EnvironmentConfig.GameId;
        Request.Url = BaseUrl + "/v1/experience/batch";
        Request.Verb = "POST";
        Request.SetBody(JsonText.Write(profileIds.Select(id => new Dictionary<string, object?> { ["gameId"] = gameId, ["profileId"] = id })));
    }

    /// <summary>
    /// Marks the request as a read, which its POST verb does not show.
    /// </summary>
    protected override bool OnlyReads => true;

    /// <summary>
    /// The answer is a bare array, so it is set into an object under Value, the property that
    /// RootProfileExperience offers.
    /// </summary>
    protected override List<ProfileExperienceData> GetSuccessValue(HttpResponseData response) =>
        FieldJson.Read<RootProfileExperience>("{\"Value\":" + ((HttpResponseDataText)response).Text + "}").Value;
}
