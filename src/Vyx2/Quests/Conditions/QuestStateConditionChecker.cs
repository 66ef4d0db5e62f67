/*
 * Evaluates lists of seasonal quest conditions against the quests that IQuestController returns.
 * CheckForConditions picks the "any" or the "all" variant from the definition, and both ask
 * CheckQuestIsInState for one condition after another. They stop as soon as the result is certain,
 * so later quests are not requested.
 */
using Vyx2.Quests.Seasons;

namespace Vyx2.Quests;

/// <summary>Checks conditions on seasonal quests.</summary>
public static class QuestStateConditionChecker
{
    public static Task<bool> CheckForConditions(CancellationToken token, QuestsStateConditionDefinition definition) => definition.ShouldActOnAnyConditionMet
        ? CheckIfAnyQuestsStateConditions(definition.Conditions, token)
        : CheckIfAllQuestsStateConditions(definition.Conditions, token);

    /// <summary>Whether all conditions are met. True if there are none.</summary>
    public static async Task<bool> CheckIfAllQuestsStateConditions(IEnumerable<QuestInState> conditions, CancellationToken token)
    {
        foreach (var condition in conditions)
        {
            if (!await CheckQuestIsInState(condition, token))
                return false;
        }

        return true;
    }

    /// <summary>Whether at least one condition is met. False if there are none.</summary>
    public static async Task<bool> CheckIfAnyQuestsStateConditions(IEnumerable<QuestInState> conditions, CancellationToken token)
    {
        foreach (var condition in conditions)
        {
            if (await CheckQuestIsInState(condition, token))
                return true;
        }

        return false;
    }

    /// <summary>
    /// The comparison runs from left to right: if the states are equal and IsInverted is set, true
    /// != true gives false. A quest that is not found gives false even with IsInverted.
    /// </summary>
    public static async Task<bool> CheckQuestIsInState(QuestInState condition, CancellationToken token) =>
        await ServiceLocator.GetInstance<IQuestController>().GetQuest(condition.QuestId, token) is { } quest
        && quest.State == condition.State != condition.IsInverted;
}
