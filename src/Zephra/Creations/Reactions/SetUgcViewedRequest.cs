/*
 * Tells the service that the player has viewed an entity. The path already names both, so the POST
 * gets no body; the result is just whether it succeeded.
 */
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Creations;

public sealed class SetUgcViewedRequest : ServiceBaseRequest<bool>
{
    public SetUgcViewedRequest(string entitySource, string entityId)
        : base(DataModels.Get<DiscoveryDataModel>().GetProfileViews(), needsAuthorization: true)
    {
        Request.Verb = "POST";
        SetPath("v1", "profiles", DataModels.Get<UserSession>().Profile?.Id, entitySource, entityId, "views");
    }

    protected override bool GetSuccessValue(HttpResponseData response) => response.Success;
}
