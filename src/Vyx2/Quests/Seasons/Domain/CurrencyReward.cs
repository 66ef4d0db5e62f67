namespace Vyx2.Quests.Seasons;

/// <param name="Type">Name of the currency, such as "soft".</param>
/// <param name="Amount">How much of the currency the player gets.</param>
public sealed record CurrencyReward(string Type, int Amount);
