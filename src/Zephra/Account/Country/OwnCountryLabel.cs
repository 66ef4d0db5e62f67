using Engine.Drawing;
using Engine.UI;
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Tells, with a flag, that a list contains only players from the player's own country.</summary>
public sealed class OwnCountryLabel : Component
{
    private const string TextKey = "ZEP_PLAYERS_FROM_YOUR_COUNTRY_{0}";

    private IAssetLoader<Sprite>? loader;

    [Authored]
    private Image Flag { get; set; } = null!;

    [Authored]
    private TemplateLocalize Label { get; set; } = null!;

    private static CountryModel Country => CurrentCountryModel.OrDefault;

    private static string CountryName => Managers.LocalizationManager.Translate(Country.CountryLocale);

    /// <summary>Shows the same on a screen made of layouts, in its elements "own-country-flag" and "own-country-text".</summary>
    public static void Show(UILoadable screen)
    {
        screen.GetComponentById<DynamicImageUI>("own-country-flag")?.Load(Country.Graphics);
        screen.GetComponentById<TextUI>("own-country-text")?.SetLocalizeKey(TextKey, [CountryName]);
    }

    protected override void OnCreated()
    {
        Label.SetKeyAndFormat(TextKey, CountryName);
        loader = Managers.AssetManager.LoadAssetAsync<Sprite>(Country.Graphics);
        loader.Completed += loaded => Flag.OrNull()?.Sprite = loaded.Result;
    }

    protected override void OnRemoved() => loader?.Dispose();
}
