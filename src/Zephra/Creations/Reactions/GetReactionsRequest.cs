/*
 * Asks how often each kind of reaction was given to one entity, and which of them the player gave
 * himself.
 */
using Newtonsoft.Json;
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Creations;

public sealed class GetReactionsRequest : ServiceBaseRequest<List<Reaction>>
{
    public GetReactionsRequest(string entitySource, string entityId)
        : base(DataModels.Get<DiscoveryDataModel>().GetProfileReactions(), needsAuthorization: true)
    {
        SetPath("v1", "reactions", "sources", entitySource, "entities", entityId);
        // Tells the service whose reactions to mark as Reacted.
        Request.Url += "?reactorProfileId=" + Uri.EscapeDataString(DataModels.Get<UserSession>().Profile?.Id ?? "");
    }

    /// <summary>
    /// An empty answer gives null, not an empty list.
    /// </summary>
    protected override List<Reaction>? GetSuccessValue(HttpResponseData response) =>
        JsonConvert.DeserializeObject<List<Reaction>>(((HttpResponseDataText)response).Text ?? "");
}
