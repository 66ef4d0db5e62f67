/*
 * Picks one number of a quest: a reward amount, the level that gates the feature of its intro
 * quest, or, for any other QuestNumber value, the quest's target.
 */
using Vyx2.Hud;

namespace Vyx2.Quests;

internal static class QuestNumbers
{
    public static int Get(string questId, QuestNumber number)
    {
        var quest = QuestManager.GetQuest(questId);
        var (fame, coins, diamonds) = quest.GetRewardsData();
        return number switch
        {
            QuestNumber.Fame => fame,
            QuestNumber.Coins => coins,
            QuestNumber.Diamonds => diamonds,
            QuestNumber.Level => ServiceLocator.GetInstance<ILevelGatingController>().GetLevel(IntroQuestInfo.FeatureOf(quest.IntroQuestId)),
            _ => quest.Target,
        };
    }
}
