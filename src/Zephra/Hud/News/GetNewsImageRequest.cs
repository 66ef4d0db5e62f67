/*
 * Fetches the raw bytes of a news picture without authorization. A response that is not of the
 * bytes kind gives null.
 */
using Zephra.Net;

namespace Zephra.Hud;

public sealed class GetNewsImageRequest : ServiceBaseRequest<byte[]>
{
    public GetNewsImageRequest(string imageName) : base(DataModels.Get<DiscoveryDataModel>().GetNewsImages(), needsAuthorization: false)
    {
        // "a/b.png" becomes the path segments "a" and "b.png".
        SetPath(imageName.Split('/'));
        Request.Type = HttpRequestData.RequestType.Bytes;
    }

    protected override byte[]? GetSuccessValue(HttpResponseData response) => (response as HttpResponseDataBytes)?.Bytes;
}
