using Vyx2.Hud;
using Zephra.Account;

namespace Vyx2.Quests;

/// <summary>What must have happened before chapters of the guided tour can be started.</summary>
public static class IntroQuestInfo
{
    public static LevelGatedFeature FeatureOf(IntroQuestId chapter) => chapter switch
    {
        IntroQuestId.intro_quest_2022_create => LevelGatedFeature.MovieStudio,
        IntroQuestId.intro_quest_2022_myhome => LevelGatedFeature.MyHome,
        _ => LevelGatedFeature.None,
    };

    /// <summary>Whether the chapter waits until the player may have friends. Meanwhile the tour goes on, and can end, without it.</summary>
    public static bool Rests(IntroQuestId chapter) => chapter == IntroQuestId.intro_quest_2024_be_social && !AccountGate.IsOpen(Wish.Friends);

    /// <summary>What the chapter leads to and the player may not do now; null if he may do it all. Who is muted may have friends, but cannot greet them.</summary>
    public static Wish? FindMissing(IntroQuestId chapter) =>
        chapter == IntroQuestId.intro_quest_2024_be_social ? Array.Find([Wish.Friends, Wish.Chat], static wish => !AccountGate.IsOpen(wish)) : null;

    /// <summary>Whether the player may start the chapter now.</summary>
    public static bool IsOpen(IntroQuestId chapter) => FindMissing(chapter) is null && HasLevelFor(chapter);

    public static bool HasLevelFor(IntroQuestId chapter) =>
        FeatureOf(chapter) is var feature && (feature == LevelGatedFeature.None || ServiceLocator.GetInstance<ILevelGatingController>().ConditionsMet(feature));
}
