/*
 * Downloads a competition's picture from the resource service, without authorization, and decodes
 * it into a texture.
 */
using Engine.Drawing;
using Zephra.Net;

namespace Vyx2.Creations;

public sealed class GetCompetitionImageRequest : ServiceBaseRequest<Texture>
{
    private const string Undecodable = "Could not load competition image";

    public GetCompetitionImageRequest(string imageName)
        : base(DataModels.Get<DiscoveryDataModel>().GetZephraResources(), needsAuthorization: false)
    {
        SetPath("competitions", "images", imageName);
        // GetSuccessValue casts the response to HttpResponseDataBytes, so the request has to ask
        // for bytes.
        Request.Type = HttpRequestData.RequestType.Bytes;
    }

    protected override Texture GetSuccessValue(HttpResponseData response)
    {
        try
        {
            return Texture.Decode(((HttpResponseDataBytes)response).Bytes!, "Competition");
        }
        catch (Exception e)
        {
            // The cause is reported here because the ServiceException thrown next carries only the
            // message.
            Report.Exception(e, Undecodable);
            throw new ServiceException(Undecodable);
        }
    }
}
