/*
 * Builds the path that creating, updating and deleting a reaction share. The player's id is read
 * from the session on construction, so the profile has to be there by then.
 */
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Creations;

/// <summary>Changes the player's own reaction to something. He can have only one.</summary>
public abstract class OwnReactionRequest : ServiceBaseRequest<bool>
{
    protected OwnReactionRequest(string verb, string entitySource, string entityId)
        : base(DataModels.Get<DiscoveryDataModel>().GetProfileReactions(), needsAuthorization: true)
    {
        Request.Verb = verb;
        SetPath("v1", "profiles", DataModels.Get<UserSession>().Profile?.Id, "reactions", "sources", entitySource, "entities", entityId);
    }

    /// <summary>
    /// Repeating a request leaves the same state, since it sets or removes a single reaction.
    /// </summary>
    protected override bool IsHarmlessTwice => true;

    protected static string? GameId => GameConfig.Instance.EnvironmentConfig.GameId;

    protected override bool GetSuccessValue(HttpResponseData response) => response.Success;
}
