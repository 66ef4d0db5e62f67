namespace Vyx2.Quests;

/// <summary>Steps of the quest for new players. The backend knows the numbers.</summary>
public enum IntroQuestId
{
    intro_quest_2022_explore_6b_Reporting_Safety = 117,
    intro_quest_2022_explore_6c_Reporting_SafetyClose = 118,
}
