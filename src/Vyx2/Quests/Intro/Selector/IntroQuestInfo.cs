using Vyx2.Hud;

namespace Vyx2.Quests;

/// <summary>What a player needs for the chapters of the tour.</summary>
public static class IntroQuestInfo
{
    public static LevelGatedFeature FeatureOf(IntroQuestId chapter) => chapter switch
    {
        IntroQuestId.intro_quest_2022_create => LevelGatedFeature.MovieStudio,
        IntroQuestId.intro_quest_2022_myhome => LevelGatedFeature.MyHome,
        _ => LevelGatedFeature.None,
    };
}
