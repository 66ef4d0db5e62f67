/*
 * Turns a backend definition into a SpecialGreeting, and stores the waiting time if the greeting
 * is free.
 */
namespace Zephra.Social;

public static class GreetingFactory
{
    public static SpecialGreeting ToGreetingDefinition(GreetingDefinitionDTO definition)
    {
        var greeting = new SpecialGreeting(definition.SenderXpFormula, definition.ReceiverXpFormula)
        {
            Id = definition.GreetingType,
            Cost = definition.HardCost,
            IntervalVIP = definition.IntervalVip,
            GreetingMaxXpLevelThreshold = definition.GreetingMaxXpLevelThreshold,
            GreetingMaxXp = definition.GreetingMaxXp,
            ReceiverMinLevel = definition.ReceiverMinLevel,
            SenderCurrencyReward = ByCurrency(definition.SenderCurrencyRewards),
            ReceiverCurrencyReward = ByCurrency(definition.ReceiverCurrencyRewards),
        };
        // A paid greeting waits for each receiver separately, and a definition names no receiver,
        // so only a free one gets its time here. Cost must be set before this call, which chooses
        // the key by it.
        if (definition.HardCost == 0)
            GreetingService.UpdateCachedRemainingTime(definition.NextGreetingSecondsRemaining, greeting, receiverProfileId: null);
        return greeting;
    }

    /// <summary>
    /// A missing array gives an empty dictionary; a currency that comes twice makes ToDictionary
    /// throw.
    /// </summary>
    private static Dictionary<string, int> ByCurrency(GreetingDefinitionDTO.CurrencyReward[]? rewards) => rewards?.ToDictionary(reward => reward.Key, reward => reward.Value) ?? [];
}
