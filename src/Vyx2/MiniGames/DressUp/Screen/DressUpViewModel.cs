using Vyx2.Avatars;
using Zephra.UI;

namespace Vyx2.MiniGames;

/// <summary>What the states of the contest want the player to read, and to choose from.</summary>
public sealed class DressUpViewModel : ViewModel
{
    /// <summary>The avatar that the menu dresses.</summary>
    public VyxAvatarModel? MyAvatarModel { get; set => SetField(ref field, value); }

    /// <summary>The line that tells the player what to do.</summary>
    public LocaleProperties LocaleProperties { get; set => SetField(ref field, value); } = new();

    public LocaleProperties ThemeLocaleProperties { get; set => SetField(ref field, value); } = new();

    public bool ClothesMenuVisible { get; set => SetField(ref field, value); }

    /// <summary>What was dealt for the round.</summary>
    public List<IVyxAvatarItemModel>? WardrobeItems { get; set => SetField(ref field, value); }

    /// <summary>Whether a few words lead to the theme.</summary>
    public bool DressAsTextVisible { get; set => SetField(ref field, value); }

    /// <summary>When the time for what the player does is over, by the clock of the game; null where he has none.</summary>
    public double? CountdownEnd { get; set => SetField(ref field, value); }

    public DressUpController? Controller { get; set; }

    /// <param name="locale">A key, the text itself, or null for none.</param>
    /// <param name="formatArgs">What stands in the places of the key's text.</param>
    /// <param name="translate">Whether it is a key.</param>
    public void SetGameText(string? locale, object?[]? formatArgs = null, bool translate = true)
    {
        Set(LocaleProperties, locale, formatArgs, translate);
        OnPropertyChanged(nameof(LocaleProperties));
    }

    /// <inheritdoc cref="SetGameText"/>
    public void SetThemeText(string? locale, object?[]? formatArgs = null, bool translate = true)
    {
        Set(ThemeLocaleProperties, locale, formatArgs, translate);
        OnPropertyChanged(nameof(ThemeLocaleProperties));
    }

    public DressUpViewModel WithContext(VyxAvatarModel myAvatarModel, DressUpController dressUpController)
    {
        (MyAvatarModel, Controller) = (myAvatarModel, dressUpController);
        return this;
    }

    private static void Set(LocaleProperties text, string? locale, object?[]? formatArgs, bool translate)
    {
        text.Locale = locale;
        text.FormatArgs = formatArgs;
        text.Translate = translate;
    }
}
