/*
 * Carries an amount of one currency as plain data that can be changed after creation.
 */
namespace Zephra.Core;

public sealed class CurrencyReward
{
    /// <summary>The currency's name.</summary>
    public string Type { get; set; } = "";

    public int Amount { get; set; }
}
