using Vyx2.Hud;

namespace Vyx2.Quests;

/// <summary>The features that must be unlocked before chapters of the guided tour can be started.</summary>
public static class IntroQuestInfo
{
    public static LevelGatedFeature FeatureOf(IntroQuestId chapter) => chapter switch
    {
        IntroQuestId.intro_quest_2022_create => LevelGatedFeature.MovieStudio,
        IntroQuestId.intro_quest_2022_myhome => LevelGatedFeature.MyHome,
        _ => LevelGatedFeature.None,
    };
}
