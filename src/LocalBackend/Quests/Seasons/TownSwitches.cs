using Newtonsoft.Json.Linq;

namespace LocalBackend.Quests;

/// <summary>
/// Switches for props that are in the town only for a while. During the festival or season ID, the switch ID is on. For each PROP that it replaces,
/// PROP_away is on, and ID_PROP says whether ID has got the place: if several want the same one, the first gets it.
/// </summary>
internal sealed class TownSwitches(Backend backend)
{
    /// <summary>All switches at present. Those that are off are included, because clients show a prop whose switch they do not know.</summary>
    public IReadOnlyDictionary<string, bool> Today => At(backend.Clock.Now);

    public IReadOnlyDictionary<string, bool> At(DateTimeOffset time)
    {
        var switches = new Dictionary<string, bool>();
        foreach (var (festival, _, isOn) in new Festivals(backend.Content).At(time))
            Set(switches, (string)festival["id"]!, festival["insteadOf"]?.Values<string>() ?? [], isOn);
        foreach (var season in backend.Seasons.All)
            Set(switches, season.Name, season.InsteadOf, season == backend.Seasons.At(time));
        return switches;
    }

    private void Set(Dictionary<string, bool> switches, string id, IEnumerable<string?> insteadOf, bool isOn)
    {
        isOn = isOn && backend.Settings.HasSeason;
        switches[id] = isOn;
        foreach (var prop in insteadOf)
        {
            var isTaken = switches.GetValueOrDefault($"{prop}_away");
            switches[$"{id}_{prop}"] = isOn && !isTaken;
            switches[$"{prop}_away"] = isOn || isTaken;
        }
    }
}
