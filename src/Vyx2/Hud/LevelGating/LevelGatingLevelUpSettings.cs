using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>How a feature is unlocked: the level, the text for players below it, and the command that runs when a player reaches it.</summary>
public sealed record LevelGatingLevelUpSettings(int Level, string LockedPopupLocale, ICommand UnlockCommand)
{
    public static LevelGatingLevelUpSettings MyHome => new(Levels.MyHome, "VYX2_MYHOME_GATINGPOPUP", new StartMyHomeQuestCommand());

    public static LevelGatingLevelUpSettings MovieStudio => Announced(Levels.MovieStudio, "VYX2_MOVIES_GATINGPOPUP", LevelGatingLevelUpPopupSettings.MovieStudio);

    public static LevelGatingLevelUpSettings Shapes => Announced(Levels.Shapes, "VYX2_ARTBOOKS_SHAPES_LOCKED", LevelGatingLevelUpPopupSettings.Shapes);

    public static LevelGatingLevelUpSettings Gifting => Announced(Levels.Gifting, "", LevelGatingLevelUpPopupSettings.Gifting);

    private static LevelGates Levels => ConfigProvider.Instance.LevelGates;

    private static LevelGatingLevelUpSettings Announced(int level, string lockedPopupLocale, LevelGatingLevelUpPopupSettings popup) =>
        new(level, lockedPopupLocale, new ShowLevelUpUnlockedFeatureCommand(popup, level));
}
