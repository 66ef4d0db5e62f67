/*
 * Fetches a file's raw bytes from the content network without authorization.
 */
using Zephra.Net;

namespace Zephra.Creations;

/// <summary>Downloads one file of a creation.</summary>
public sealed class GetUGCRequest : ServiceBaseRequest<byte[]>
{
    public GetUGCRequest(string id)
        : base(DataModels.Get<DiscoveryDataModel>().GetUgcCdn(), needsAuthorization: false)
    {
        Request.Url = $"{BaseUrl}/{id}";
        // GetSuccessValue casts the answer to HttpResponseDataBytes, so the request has to ask for
        // bytes.
        Request.Type = HttpRequestData.RequestType.Bytes;
    }

    protected override byte[]? GetSuccessValue(HttpResponseData response) => ((HttpResponseDataBytes)response).Bytes;
}
