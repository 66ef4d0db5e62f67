using Vyx2.Avatars;
using Zephra.UI;

namespace Vyx2.MiniGames;

/// <summary>The texts and the clothes that the current state of the game shows.</summary>
public sealed class DressUpViewModel : ViewModel
{
    /// <summary>The avatar that the player dresses in the game.</summary>
    public VyxAvatarModel? MyAvatarModel { get; set => SetField(ref field, value); }

    /// <summary>The text that tells the player what to do.</summary>
    public LocaleProperties LocaleProperties { get; set => SetField(ref field, value); } = new();

    public LocaleProperties ThemeLocaleProperties { get; set => SetField(ref field, value); } = new();

    public bool ClothesMenuVisible { get; set => SetField(ref field, value); }

    /// <summary>The garments from which the player can choose in this round.</summary>
    public List<IVyxAvatarItemModel>? WardrobeItems { get; set => SetField(ref field, value); }

    /// <summary>Whether the introduction above the theme is visible.</summary>
    public bool DressAsTextVisible { get; set => SetField(ref field, value); }

    /// <summary>The end of the player's time for the current phase, by <see cref="App.Clock"/>; null if there is no time limit.</summary>
    public double? CountdownEnd { get; set => SetField(ref field, value); }

    public DressUpController? Controller { get; set; }

    /// <param name="locale">A localization key or the text itself; null for no text.</param>
    /// <param name="formatArgs">The values for the placeholders in the translated text.</param>
    /// <param name="translate">Whether <paramref name="locale"/> is a localization key.</param>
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
