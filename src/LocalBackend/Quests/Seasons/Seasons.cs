namespace LocalBackend.Quests;

/// <summary>The seasons, which take turns. Each lasts from the first to the last day of a month.</summary>
internal sealed class Seasons(Backend backend)
{
    /// <summary>All seasons, including past ones, because players keep their things.</summary>
    public IReadOnlyList<Season> All { get; } = [.. backend.Content.Seasons().Select(season => new Season(season.Name, season.Seed))];

    /// <summary>The present season; null if there is none.</summary>
    public Season? Now => At(backend.Clock.Now);

    public Season? At(DateTimeOffset time) => backend.Settings.HasSeason ? All.FirstOrDefault(season => season.IsAt(time)) : null;
}
