/*
 * Reads the JSON answers of the membership requests, with the same date rules for one membership
 * and for a list.
 */
using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Zephra.Shops;

internal static class MembershipJson
{
    /// <summary>Reads dates without a time zone as UTC.</summary>
    private static readonly JsonSerializerSettings Settings = new()
    {
        DateParseHandling = DateParseHandling.None,
        Converters = { new IsoDateTimeConverter { Culture = CultureInfo.InvariantCulture, DateTimeStyles = DateTimeStyles.AssumeUniversal } },
    };

    /// <summary>
    /// A JSON null gives null; malformed JSON throws.
    /// </summary>
    public static T? Read<T>(string json) => JsonConvert.DeserializeObject<T>(json, Settings);
}
