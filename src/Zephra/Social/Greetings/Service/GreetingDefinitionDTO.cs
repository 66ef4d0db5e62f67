/*
 * Takes what GetGreetingDefinitionsRequest has read to GreetingFactory, which makes a
 * SpecialGreeting of it; GreetingService also reads the remaining seconds straight from it after a
 * doubtful sending.
 */
namespace Zephra.Social;

/// <summary>A type of greeting as the backend describes it.</summary>
public sealed record GreetingDefinitionDTO(
    string GreetingType,
    int HardCost,
    int IntervalVip,
    string? SenderXpFormula,
    string? ReceiverXpFormula,
    int NextGreetingSecondsRemaining,
    int GreetingMaxXpLevelThreshold,
    int GreetingMaxXp,
    int ReceiverMinLevel,
    GreetingDefinitionDTO.CurrencyReward[]? SenderCurrencyRewards,
    GreetingDefinitionDTO.CurrencyReward[]? ReceiverCurrencyRewards)
{
    public sealed record CurrencyReward(string Key, int Value);
}
