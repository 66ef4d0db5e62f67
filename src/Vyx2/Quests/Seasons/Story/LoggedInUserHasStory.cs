using Vyx2.Core;

namespace Vyx2.Quests.Seasons;

/// <summary>Whether the season's story still has diamonds for the player. The task that brings them may be far ahead.</summary>
public sealed class LoggedInUserHasStory : RequirementBase
{
    public override bool IsFulfilled() => !RunningSeason.IsOver && ServiceLocator.GetInstance<IQuestService>().Known.Any(static quest =>
        quest.State is not (QuestState.Complete or QuestState.Awarded) && quest.CurrencyRewards.Any(static reward => reward.Type == "hard"));
}
