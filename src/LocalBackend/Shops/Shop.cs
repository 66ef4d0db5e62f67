using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

/// <param name="Id">Its number in addresses.</param>
/// <param name="LookUpId">The name by which clients ask for it.</param>
/// <param name="IsForNewcomers">Its things cost nothing but are not marked as free, so that the first outfit is bought and owned.</param>
/// <param name="Themes">The things that lead the list for a week each, in turn. Fronts and signs of the shop are named after them.</param>
/// <param name="Festival">On whose days alone it sells; none for most.</param>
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
