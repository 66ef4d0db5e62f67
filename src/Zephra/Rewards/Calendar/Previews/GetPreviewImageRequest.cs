/*
 * Fetches a calendar picture by its id as raw bytes, without authorization, from the resources
 * address in the discovery data.
 */
using Zephra.Net;

namespace Zephra.Rewards;

public sealed class GetPreviewImageRequest : ServiceBaseRequest<byte[]>
{
    public GetPreviewImageRequest(string imageId)
        : base(DataModels.Get<DiscoveryDataModel>().GetZephraResources(), needsAuthorization: false)
    {
        SetPath("logincalendar", "images", imageId);
        Request.Type = HttpRequestData.RequestType.Bytes;
    }

    /// <summary>
    /// Gives null if the response does not carry bytes.
    /// </summary>
    protected override byte[]? GetSuccessValue(HttpResponseData response) => (response as HttpResponseDataBytes)?.Bytes;
}
