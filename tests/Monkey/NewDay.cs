using System.Text.Json;
using LocalBackend;
using Plays;
using Vyx2.Quests;
using Zephra.Core;
using Zephra.Shops;

namespace Monkey;

/// <summary>What has to hold for everybody who has entered a room on a new day: nothing of what is over is left, and all that begins is there.</summary>
internal sealed class NewDay(Town town)
{
    /// <summary>What the characters and screens of each season say.</summary>
    private static readonly Dictionary<string, HashSet<string>> Words =
        Directory.EnumerateDirectories(Path.Combine(new LocalBackendOptions().ContentFolder, "texts/Quests/seasons")).ToDictionary(folder => Path.GetFileName(folder), ReadWords);

    /// <returns>A complaint, or none.</returns>
    public string? Inspect(Player player) => player.Persists(() => FindOld(player));

    private static HashSet<string> ReadWords(string folder) =>
        [.. JsonSerializer.Deserialize<Dictionary<string, Dictionary<string, string>>>(File.ReadAllBytes(Path.Combine(folder, "en_us.json")))!.Values.SelectMany(texts => texts.Values)];

    private string? FindOld(Player player)
    {
        var (season, today) = (player.Ask(() => RunningSeason.Name), town.Backend.TownSwitches);
        if (!today.GetValueOrDefault(season))
            return $"is still in the season {season}";

        var switches = string.Concat(today.Select(one => $" {one.Key}:{one.Value} "));
        if (player.Ask(() => Sight.FindOldProp(switches)) is { } prop)
            return $"sees or misses {prop} on a wrong day";
        if (player.Texts.FirstOrDefault(text => !Words[season].Contains(text) && Words.Values.Any(words => words.Contains(text))) is { } text)
            return $"reads \"{text}\", which belongs to another season";
        if (player.Ask(() => DataModels.Get<Wallet>().GetAmount("pompoms") - DataModels.Get<Wallet>().GetAmount("pompoms_found")) is > 0 and var old)
            return $"still has {old} finds of an old season";
        return player.WaitsFor(player.Ask(Sight.FindOldGoal)) is { } goal ? $"does not know how far he is with {goal}" : null;
    }
}
