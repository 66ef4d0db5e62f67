using Zephra.Net;

namespace Zephra.Creations;

/// <summary>
/// Downloads one file of a creation. Everybody may read it, but a signed-in player sends his token: without it, all who share an address would take
/// turns.
/// </summary>
public sealed class GetUGCRequest : ServiceBaseRequest<byte[]>
{
    public GetUGCRequest(string? id)
        : base(DataModels.Get<DiscoveryDataModel>().GetUgcCdn(), needsAuthorization: DataModels.Find<IPlayer>()?.IsLoggedIn() is true)
    {
        SetPath((id ?? "").Split('/'));
        Request.Type = HttpRequestData.RequestType.Bytes;
    }

    protected override bool IsPublic => true;

    protected override byte[]? GetSuccessValue(HttpResponseData response) => ((HttpResponseDataBytes)response).Bytes;
}
