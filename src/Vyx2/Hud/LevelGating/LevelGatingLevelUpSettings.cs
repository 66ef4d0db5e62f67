using Vyx2.Creations;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>A gate: its level, what a player below it is told, and what happens when he reaches it.</summary>
public sealed record LevelGatingLevelUpSettings(int Level, string LockedPopupLocale, ICommand UnlockCommand)
{
    public static LevelGatingLevelUpSettings MyHome => new(MyHomeLevelGatingController.LEVEL_WHEN_UNLOCKING_FIRST_HOME, "VYX2_MYHOME_GATINGPOPUP", new StartMyHomeQuestCommand());

    public static LevelGatingLevelUpSettings MovieStudio => Announced(5, "VYX2_MOVIES_GATINGPOPUP", LevelGatingLevelUpPopupSettings.MovieStudio);

    public static LevelGatingLevelUpSettings Shapes => Announced(6, "VYX2_ARTBOOKS_SHAPES_LOCKED", LevelGatingLevelUpPopupSettings.Shapes);

    public static LevelGatingLevelUpSettings Gifting => Announced(8, "", LevelGatingLevelUpPopupSettings.Gifting);

    private static LevelGatingLevelUpSettings Announced(int level, string lockedPopupLocale, LevelGatingLevelUpPopupSettings popup) =>
        new(level, lockedPopupLocale, new ShowLevelUpUnlockedFeatureCommand(popup, level));
}
