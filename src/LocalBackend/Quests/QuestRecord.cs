namespace LocalBackend.Quests;

/// <summary>A player's progress in one quest.</summary>
/// <param name="State">One of the names that clients know: "Inactive", "Active" or "Awarded".</param>
/// <param name="Progress">Steps done. A quest with parts has no steps of its own.</param>
/// <param name="Day">Number of the day or month to which the record belongs; 0 for a permanent quest.</param>
/// <param name="Place">Place of a random goal among those of the day; 0 if it was replaced or is no random goal.</param>
internal sealed record QuestRecord(string State, int Progress, long Day, int Place);
