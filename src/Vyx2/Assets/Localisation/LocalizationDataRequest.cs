using Vyx2.Net;
using Zephra.Net;

namespace Vyx2.Assets;

/// <summary>Downloads a file with texts in one language from the game's static files.</summary>
public abstract class LocalizationDataRequest : ServiceBaseRequest<byte[]>
{
    protected LocalizationDataRequest(string path)
        : base(DataModels.Get<DiscoveryDataModel>().GetVyx2Static(), needsAuthorization: true)
    {
        Request.Url = BaseUrl + path;
        Request.Type = HttpRequestData.RequestType.Bytes;
    }

    protected override byte[]? GetSuccessValue(HttpResponseData response) => ((HttpResponseDataBytes)response).Bytes;
}
