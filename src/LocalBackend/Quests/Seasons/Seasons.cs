namespace LocalBackend.Quests;

/// <summary>The stories that take turns, each from the first to the last day of a month.</summary>
internal sealed class Seasons(Backend backend)
{
    /// <summary>Also those of other months, whose things players keep.</summary>
    public IReadOnlyList<Season> All { get; } = [.. backend.Content.Seasons().Select(season => new Season(season.Name, season.Seed))];

    /// <summary>The one that runs; null where there is none.</summary>
    public Season? Now => At(backend.Clock.Now);

    public Season? At(DateTimeOffset time) => backend.Settings.HasSeason ? All.FirstOrDefault(season => season.IsAt(time)) : null;
}
