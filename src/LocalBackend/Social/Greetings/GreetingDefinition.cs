/*
 * Turns one seed entry into the price, pause and rewards of a greeting. Values are read from the
 * JSON at each use, and a missing one counts as 0, so an entry needs to name only what applies to
 * it. RewardOf pays either fixed fame or the result of a formula, and ToJson sends the same
 * figures to the client.
 */
using System.Globalization;
using LocalBackend.Rewards;
using NCalc;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Social;

/// <summary>A kind of greeting, as the seed describes it.</summary>
internal sealed class GreetingDefinition(JObject seed)
{
    public string Type { get; } = (string)seed["type"]!;

    /// <summary>Price in diamonds.</summary>
    public int Cost => Number("hard");

    public int ReceiverMinLevel => Number("fromLevel");

    /// <summary>
    /// Pause after a greeting; without a value in the seed it is zero, so the greeting can be
    /// repeated at once.
    /// </summary>
    public TimeSpan Interval(bool isVip) => TimeSpan.FromMinutes(Number(isVip ? "vipMinutes" : "minutes"));

    /// <param name="side">"sender" or "receiver".</param>
    /// <param name="senderLevel">Level of the sender, which formulas call "ActiveProfileLevel".</param>
    /// <param name="receiverLevel">Level of the receiver, which formulas call "PassiveProfileLevel".</param>
    public Amounts RewardOf(string side, int senderLevel, int receiverLevel)
    {
        // A threshold of 0 or none turns the fixed fame off. With 30, a sender at level 30 already
        // gets it, whatever the receiver's level; coins are paid either way.
        if (Number("mostFameFromLevel") is > 0 and var threshold && senderLevel >= threshold)
            return new Amounts(Number("mostFame"), Coins(side));

        var formula = new Expression(Formula(side), CultureInfo.InvariantCulture);
        (formula.Parameters["ActiveProfileLevel"], formula.Parameters["PassiveProfileLevel"]) = ((double)senderLevel, (double)receiverLevel);
        // Convert rounds halves to the even number, so 2.5 becomes 2 and 3.5 becomes 4.
        return new Amounts(Convert.ToInt32(formula.Evaluate(), CultureInfo.InvariantCulture), Coins(side));
    }

    public JObject ToJson(int secondsRemaining) => new()
    {
        ["greetingType"] = Type,
        ["hardCost"] = Cost,
        ["intervalVip"] = (int)Interval(isVip: true).TotalSeconds,
        ["senderXpFormula"] = Formula("sender"),
        ["receiverXpFormula"] = Formula("receiver"),
        ["nextGreetingSecondsRemaining"] = secondsRemaining,
        ["greetingMaxXpLevelThreshold"] = Number("mostFameFromLevel"),
        ["greetingMaxXp"] = Number("mostFame"),
        ["receiverMinLevel"] = ReceiverMinLevel,
        ["senderCurrencyRewards"] = Currencies("sender"),
        ["receiverCurrencyRewards"] = Currencies("receiver"),
    };

    private int Number(string key) => (int?)seed[key] ?? 0;

    private string Formula(string side) => (string?)seed[side]?["fame"] ?? "0";

    private int Coins(string side) => (int?)seed[side]?["soft"] ?? 0;

    /// <summary>
    /// Without coins the list is empty, not an entry with value 0.
    /// </summary>
    private JArray Currencies(string side) => Coins(side) > 0 ? [new JObject { ["key"] = "soft", ["value"] = Coins(side) }] : [];
}
