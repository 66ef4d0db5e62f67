namespace LocalBackend.Quests;

/// <summary>Where a player stands in one quest.</summary>
/// <param name="State">One of the names that clients know: "Inactive", "Active" or "Awarded".</param>
/// <param name="Progress">Steps done. A quest with parts has no steps of its own.</param>
/// <param name="Day">The day to which it belongs; 0 for a quest that lasts.</param>
/// <param name="Place">Of a random goal, its place among those of the day.</param>
internal sealed record QuestRecord(string State, int Progress, long Day, int Place);
