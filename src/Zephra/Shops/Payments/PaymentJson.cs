/*
 * Converts between JSON and the payment service's requests and answers. Reading uses the settings
 * below and reports bad JSON as a ServiceException, while writing uses the serializer's defaults.
 */
using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Zephra.Net;

namespace Zephra.Shops;

internal static class PaymentJson
{
    /// <summary>Reads dates without a time zone as UTC.</summary>
    private static readonly JsonSerializerSettings Settings = new()
    {
        DateParseHandling = DateParseHandling.None,
        Converters = { new IsoDateTimeConverter { Culture = CultureInfo.InvariantCulture, DateTimeStyles = DateTimeStyles.AssumeUniversal } },
    };

    /// <exception cref="ServiceException">The answer does not have the expected format.</exception>
    public static T? Read<T>(HttpResponseData response)
    {
        try
        {
            // An answer that is not text is read as empty, which gives null for a reference type
            // instead of an exception, so callers must handle null.
            return JsonConvert.DeserializeObject<T>((response as HttpResponseDataText)?.Text ?? "", Settings);
        }
        catch (JsonException e)
        {
            throw new ServiceException($"The answer is no {typeof(T).Name}.", e);
        }
    }

    /// <summary>
    /// Sets verb and body together; the date settings for reading do not apply here.
    /// </summary>
    public static void SetJson(this HttpRequestData request, string verb, object body)
    {
        request.Verb = verb;
        request.SetBody(JsonConvert.SerializeObject(body));
    }
}
