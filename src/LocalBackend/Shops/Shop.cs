using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

/// <param name="Id">Id of the shop in addresses.</param>
/// <param name="LookUpId">Name by which clients ask for the shop.</param>
/// <param name="IsForNewcomers">Whether new players get their first outfit here. Its things cost nothing, but are bought and then owned.</param>
/// <param name="Themes">Names of items that are first in the list for a week each, in turn. The shop's front and signs have the same names.</param>
/// <param name="Festival">The festival during which the shop is open; null if it is always open.</param>
internal sealed record Shop(string Id, string LookUpId, bool IsForNewcomers, string[] Themes, string? Festival = null)
{
    private static readonly DateTimeOffset AMonday = new(2024, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public string? ThemeAt(DateTimeOffset now) => Themes.Length > 0 ? Themes[Math.Abs((now - AMonday).Days / 7 % Themes.Length)] : null;

    public JObject ToJson(string gameId) => new()
    {
        ["Id"] = Id,
        ["GameId"] = gameId,
        ["LookUpId"] = LookUpId,
        ["resourceIdentifiers"] = new JArray(new JObject { ["Key"] = LookUpId.ToUpperInvariant(), ["Type"] = "name" }),
    };
}
