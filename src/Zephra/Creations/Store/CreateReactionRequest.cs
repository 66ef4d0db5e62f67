/*
 * Posts a reaction to an entity on behalf of the player whose profile the UserSession holds, so
 * the profile must be loaded before the request is constructed. The body names the reaction type
 * and this game. Success alone gives true; the answer's content is not read.
 */
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Creations;

/// <summary>Says that the player likes something.</summary>
public sealed class CreateReactionRequest : ServiceBaseRequest<bool>
{
    public CreateReactionRequest(string reactionTypeId, string entitySource, string entityId)
        : base(DataModels.Get<DiscoveryDataModel>().GetProfileReactions(), needsAuthorization: true)
    {
        Request.Verb = "POST";
        Request.Url =
            $"{BaseUrl}/v1/profiles/{DataModels.Get<UserSession>().Profile?.Id}/reactions/sources/{entitySource}/entities/{entityId}";
        Request.SetBody(JsonText.Write(new Dictionary<string, object?>
        {
            ["reactionTypeId"] = reactionTypeId,
            ["entityGameId"] = GameConfig.Instance.EnvironmentConfig.GameId,
        }));
    }

    protected override bool GetSuccessValue(HttpResponseData response) => true;
}
