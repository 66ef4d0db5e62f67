using Vyx2.Core;

namespace Vyx2.Quests;

/// <summary>Whether the reward for the guided tour can still be earned.</summary>
public sealed class LoggedInUserHasTour : RequirementBase
{
    public override bool IsFulfilled() => QuestManager.GetQuest(IntroQuestId.intro_quest_2022) is { IsOnline: true, Completed: false };
}
