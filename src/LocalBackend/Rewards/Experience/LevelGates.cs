using Newtonsoft.Json.Linq;

namespace LocalBackend.Rewards;

/// <summary>The levels at which features of the client open. With them, the seed can name a feature instead of a number.</summary>
internal sealed class LevelGates(ContentFiles content)
{
    private const string File = "config/Hud/LevelGates.json";

    private readonly JObject levels = content.Json(File, new JObject())["fields"] as JObject ?? [];

    public int LevelOf(JToken level) => level.Type != JTokenType.String
        ? (int)level
        : (int?)levels[(string)level!] ?? throw new InvalidDataException($"{File} has no {level}. There are {string.Join(", ", levels.Properties().Select(gate => gate.Name))}.");
}
