using System.Globalization;
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Creations;

/// <summary>Asks for the profile ids of those who have reacted to something. The first page is 1.</summary>
public sealed class GetReactorsRequest : ServiceBaseRequest<List<string>>
{
    public GetReactorsRequest(string entitySource, string entityId, int page, int pageSize)
        : base(DataModels.Get<DiscoveryDataModel>().GetProfileReactions(), needsAuthorization: true)
    {
        SetPath("v1", "reactions", "sources", entitySource, "entities", entityId, "reactors");
        Request.AddParameter("page", page.ToString(CultureInfo.InvariantCulture));
        Request.AddParameter("pageSize", pageSize.ToString(CultureInfo.InvariantCulture));
    }

    protected override List<string>? GetSuccessValue(HttpResponseData response) =>
        JsonConvert.DeserializeObject<List<string>>(((HttpResponseDataText)response).Text ?? "");
}
