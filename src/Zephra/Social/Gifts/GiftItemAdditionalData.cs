using Newtonsoft.Json;
using Zephra.Shops;

namespace Zephra.Social;

/// <summary>Reads the colours and the picture of a gift's item.</summary>
public static class GiftItemAdditionalData
{
    /// <summary>Gives null if the text is not valid JSON.</summary>
    public static AdditionalDataRoot? GetAdditionalDataFromJson(string? json)
    {
        try
        {
            return JsonConvert.DeserializeObject<AdditionalDataRoot>(json ?? "");
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public static List<Color>? GetColors(AdditionalDataRoot? root) => root?.ZephraData?.Colors is { Length: > 0 } colors
        ? [.. colors.Split(',', StringSplitOptions.RemoveEmptyEntries).SelectMany(ColorHelper.ColorsFromString)]
        : null;

    public sealed record AdditionalDataRoot(ZephraData? ZephraData);

    public sealed record ZephraData(string? Colors, string? Snapshot);
}
