/*
 * Carries an item's snapshot string and its default colours, which ColorsConverter reads from
 * JSON.
 */
using Newtonsoft.Json;

namespace Zephra.Shops;

public sealed class ItemZephraData
{
    public string? Snapshot { get; init; }

    [JsonConverter(typeof(ColorsConverter))]
    public IReadOnlyList<Color>? DefaultColors { get; init; }
}
