using LocalBackend.Core;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

/// <summary>
/// Reads what a player has chosen for a copy of an item: its colours, and the sizes of a part of the face. If the item becomes a gift, the receiver
/// gets this data, too, so anything else that a client sends is removed, even from data stored earlier.
/// </summary>
internal static class OwnCopy
{
    private const int LongestColors = 200;

    /// <summary>Largest value of the game's sliders; the smallest is its negative.</summary>
    private const double SliderRange = 2;

    private static readonly string[] Sliders = ["Size", "Spacing", "Angle"];

    public static JObject Of(JObject? sent)
    {
        var copy = new JObject();
        if ((sent?["ZephraData"] as JObject)?["Colors"] is JValue { Value: string { Length: <= LongestColors } colors })
            copy["ZephraData"] = new JObject { ["Colors"] = colors };
        if (sent?["GameData"] is JObject sizes)
            copy["GameData"] = new JObject(Sliders.Where(slider => sizes[slider] is JValue { Value: long or double }).Select(slider => new JProperty(slider, Limited((double)sizes[slider]!))));
        return copy;
    }

    public static JObject Stored(string json) => Of(StoredJson.Read(json));

    private static double Limited(double value) => double.IsNaN(value) ? 0 : Math.Clamp(value, -SliderRange, SliderRange);
}
