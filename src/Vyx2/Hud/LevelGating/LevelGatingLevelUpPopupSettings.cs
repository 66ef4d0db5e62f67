/*
 * Describes the content of an unlock popup, with a preset for each feature announced that way.
 * ShowLevelUpUnlockedFeatureCommand copies it into the view model when the popup opens.
 */
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>The texts and the picture that announce a newly unlocked feature.</summary>
public sealed record LevelGatingLevelUpPopupSettings(string ImageName, string TextLocale, string GoToFeatureLocale = "", ICommand? GoToFeatureCommand = null)
{
    /// <summary>
    /// Has no command, so the popup shows no button that leads to the feature.
    /// </summary>
    public static LevelGatingLevelUpPopupSettings Gifting => new("img_unlock_gifts", "VYX2_GIFTS_UNLOCKED");

    public static LevelGatingLevelUpPopupSettings Shapes =>
        new("img_unlock_shapes", "VYX2_ARTBOOK_SHAPES_UNLOCKED", "VYX2_ARTBOOKS_OPENBUTTEN", new OpenUGCBrowserCommand("ArtBooks", "RecentUgc"));

    public static LevelGatingLevelUpPopupSettings MovieStudio => new("img_unlock_movies", "VYX2_MOVIE_STUDIO_UNLOCKED", "VYX2_QUEST_SHOWME", new StartMovieQuestCommand());

    /// <summary>
    /// The template that is opened; the presets keep this default.
    /// </summary>
    public string TemplateName { get; init; } = "UnlockFeaturePopup";

    public string CloseButtonLocale { get; init; } = "OK";
}
