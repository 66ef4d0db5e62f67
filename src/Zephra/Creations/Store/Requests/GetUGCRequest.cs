using Zephra.Net;

namespace Zephra.Creations;

/// <summary>Downloads one file of a creation. The host of the files does not need the player's token.</summary>
public sealed class GetUGCRequest : ServiceBaseRequest<byte[]>
{
    public GetUGCRequest(string? id)
        : base(DataModels.Get<DiscoveryDataModel>().GetUgcCdn(), needsAuthorization: false)
    {
        SetPath((id ?? "").Split('/'));
        Request.Type = HttpRequestData.RequestType.Bytes;
    }

    protected override byte[]? GetSuccessValue(HttpResponseData response) => ((HttpResponseDataBytes)response).Bytes;
}
