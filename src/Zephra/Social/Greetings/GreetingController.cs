/*
 * Works out the XP rewards of the greetings for two given levels, and passes the sending on to the
 * service.
 */
using Zephra.Rewards;

namespace Zephra.Social;

public sealed class GreetingController(IGreetingService greetingService) : IGreetingController
{
    public async Task<List<ISpecialGreeting>> GetGreetingDefinitions(int senderLevel, int receiverLevel, CancellationToken ct)
    {
        var greetings = await greetingService.GetGreetingDefinitions(ct);
        foreach (var greeting in greetings)
        {
            // With a threshold of 30, a sender at level 30 is capped and one at 29 is not,
            // whatever the receiver's level.
            var isCapped = greeting.GreetingMaxXpLevelThreshold != 0 && senderLevel >= greeting.GreetingMaxXpLevelThreshold;
            greeting.SenderXpReward = isCapped ? greeting.GreetingMaxXp : CalculateXpReward(greeting.SenderXpRewardFormula);
            greeting.ReceiverXpReward = isCapped ? greeting.GreetingMaxXp : CalculateXpReward(greeting.ReceiverXpRewardFormula);
        }

        // List<SpecialGreeting> can't be converted to List<ISpecialGreeting>, so a new list is
        // built; the greetings in it are not copied.
        return [.. greetings];

        int CalculateXpReward(string? formula) => FormulaUtility.GetXpFromFormula(formula, senderLevel, receiverLevel);
    }

    public Task SendGreeting(string receiverProfileId, string type, CancellationToken ct) => greetingService.SendGreeting(receiverProfileId, type, ct);
}
