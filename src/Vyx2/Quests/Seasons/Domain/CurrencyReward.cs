namespace Vyx2.Quests.Seasons;

/// <param name="Type">The name of the currency, such as "soft".</param>
/// <param name="Amount">How much of it.</param>
public sealed record CurrencyReward(string Type, int Amount);
