/*
 * Sets the verb and the path for requests about relationships, so that a subclass adds only the
 * end of the path and perhaps a JSON body.
 */
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Social;

/// <summary>A request whose address is below a player's relationships.</summary>
public abstract class RelationshipRequest<T> : ServiceBaseRequest<T>
{
    private protected RelationshipRequest(string verb, string version, string? profileId, params string?[] path)
        : base(DataModels.Get<DiscoveryDataModel>().GetProfileRelationships(), needsAuthorization: true)
    {
        Request.Verb = verb;
        // Version "v2", player "p" and path "requests" give the segments v2, profiles, p,
        // relationships, requests.
        SetPath([version, "profiles", profileId, "relationships", .. path]);
    }

    /// <summary>
    /// Static because subclasses pass it to the base constructor, where no instance member can be
    /// used.
    /// </summary>
    private protected static string? OwnId => ServiceHelper.CurrentProfileId;

    private protected void SetBody(Dictionary<string, object?> body) => Request.SetBody(JsonText.Write(body));
}
