/*
 * Sends an authorized PUT to the address of a single achievement, and reports as its value whether
 * the response was a success.
 */
using Zephra.Net;

namespace Zephra.Rewards;

/// <summary>Tells the backend that the player has seen an achievement.</summary>
public sealed class ModifyAchievementRequest : ServiceBaseRequest<bool>
{
    public ModifyAchievementRequest(string profileId, string achievementId)
        : base(DataModels.Get<DiscoveryDataModel>().GetProfileAchievements(), needsAuthorization: true)
    {
        Request.Url = $"{BaseUrl}/v1/profiles/{profileId}/entities/{GameConfig.Instance.EnvironmentConfig.GameId}/achievements/{achievementId}";
        Request.Verb = "PUT";
        // The body holds just the changed field: {"seen":true}.
        Request.SetBody(JsonText.Write(new Dictionary<string, object?> { ["seen"] = true }));
    }

    protected override bool GetSuccessValue(HttpResponseData response) => response.Success;
}
