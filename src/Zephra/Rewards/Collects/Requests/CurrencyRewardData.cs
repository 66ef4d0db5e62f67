/*
 * Pairs a currency type with its amount in the backend's answers.
 */
namespace Zephra.Rewards;

public sealed class CurrencyRewardData
{
    public string Type { get; set; } = "";

    public int Amount { get; set; }
}
