namespace LocalBackend.Rewards;

/// <summary>A reward that a player has earned but not claimed in time.</summary>
/// <param name="Type">Type under which the player can collect it.</param>
/// <param name="Amounts">Fame and currency.</param>
/// <param name="Items">Ids of the items.</param>
internal sealed record Leftover(string Type, Amounts Amounts, string[] Items);
