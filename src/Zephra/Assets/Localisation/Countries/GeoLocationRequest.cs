/*
 * Asks the configured address for this machine's country, without authorization, and reads the
 * JSON answer. A failed request, an empty answer and damaged JSON are logged and give null, so
 * callers need to handle only a missing value.
 */
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Assets;

/// <summary>Asks in which country this machine is. The answer is null if that is not known.</summary>
public sealed class GeoLocationRequest : ServiceBaseRequest<GeoLocationData>
{
    public GeoLocationRequest()
        : base(GameConfig.Instance.URLConfig.GeoLocationUrl, needsAuthorization: false) => Request.Url = BaseUrl!;

    protected override GeoLocationData? GetSuccessValue(HttpResponseData response)
    {
        try
        {
            // Empty text, like the JSON word null, is read as null and so counts as a missing
            // answer.
            return JsonConvert.DeserializeObject<GeoLocationData>(((HttpResponseDataText)response).Text ?? "") ?? Missing("an empty answer");
        }
        catch (JsonException e)
        {
            Log.Exception(e, "The answer about this machine's country is damaged");
            return null;
        }
    }

    protected override GeoLocationData? GetFailureValue(HttpResponseData httpResponse) => Missing(httpResponse.ErrorMessage);

    private static GeoLocationData? Missing(string reason)
    {
        Log.Warning($"Could not find GEO-Location: \"{reason}\"");
        return null;
    }
}
