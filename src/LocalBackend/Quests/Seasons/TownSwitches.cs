using Newtonsoft.Json.Linq;

namespace LocalBackend.Quests;

/// <summary>
/// What comes to the town for a while and goes again. While ID lasts, the switch ID is on, and PROP_away for each prop in whose place something
/// of it stands. ID_PROP says whether the place is really its own: where several want one, the first keeps it.
/// </summary>
internal sealed class TownSwitches(Backend backend)
{
    /// <summary>All of them, also those that are off: clients show a prop whose switch they do not know.</summary>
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
