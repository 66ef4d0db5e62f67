using Newtonsoft.Json;
using Zephra.Shops;

namespace Zephra.Social;

/// <summary>Reads what a gift knows of the look of its item.</summary>
public static class GiftItemAdditionalData
{
    /// <summary>Null for a text that is no such data.</summary>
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
