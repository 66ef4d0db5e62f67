namespace LocalBackend.Rewards;

/// <summary>What a player has earned and not claimed while there was time.</summary>
/// <param name="Type">The collects as which it waits.</param>
/// <param name="Amounts">Its fame and currency.</param>
/// <param name="Items">Its things.</param>
internal sealed record Leftover(string Type, Amounts Amounts, string[] Items);
