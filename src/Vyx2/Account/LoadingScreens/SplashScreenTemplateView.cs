using System.Numerics;
using Engine.Drawing;
using Engine.Text;
using Engine.UI;
using Vyx2.Core;
using Zephra.Assets;
using Zephra.UI;

namespace Vyx2.Account;

/// <summary>A loading screen with a picture of the season, the game's logo and the progress.</summary>
public class SplashScreenTemplateView : View, ISplashScreen
{
    private const string BackgroundImageKey = "_background";
    private const string LogoImageKey = "_logo";
    private const string LogoShadowImageKey = "_logo_shadow";

    [Authored]
    private TemplateLocalize? StatusText { get; set; }

    [Authored]
    private TemplateLocalize? ErrorText { get; set; }

    [Authored]
    private TemplateLocalize? LoadingText { get; set; }

    [Authored]
    private TextGraphic? PercentageText { get; set; }

    [Authored]
    private TextGraphic? VersionText { get; set; }

    [Authored]
    private Image? BackgroundImage { get; set; }

    [Authored]
    private Image? LogoImage { get; set; }

    [Authored]
    private Image? LogoShadowImage { get; set; }

    /// <summary>The coloured part of the progress bar. Its right edge moves from the left to the right.</summary>
    [Authored]
    private RectTransform? Bar { get; set; }

    public void SetStatusText(string text) => Say(StatusText, text);

    public void SetErrorText(string text) => Say(ErrorText, text);

    public void SetPercentages(int percent)
    {
        PercentageText?.Text = $"{percent}%";
        Bar?.AnchorMax = new Vector2(Math.Clamp(percent / 100f, 0f, 1f), 1f);
    }

    public void ClearPercentage()
    {
        PercentageText?.Text = "";
        Bar?.AnchorMax = Vector2.UnitY;
    }

    public void Show() => SceneObject.SetActive(true);

    public virtual void Hide() => SceneObject.SetActive(false);

    protected override void OnStarted()
    {
        Managers.LocalizationManager.Changed += RefreshLanguage;
        RefreshLanguage();
        if (!DataModels.TryGet<RemoteConfigData>(out var config))
            return;

        var season = config.SeasonalLoadingImage;
        ShowSeasonal(BackgroundImage, season + BackgroundImageKey).Detach("The loading screen keeps its everyday town");
        ShowSeasonal(LogoImage, season + LogoImageKey).Detach("The loading screen keeps its everyday logo");
        ShowSeasonal(LogoShadowImage, season + LogoShadowImageKey).Detach("The loading screen keeps the shadow of its everyday logo");
    }

    protected override void OnEnabled()
    {
        var version = ServiceLocator.GetInstance<IDeviceInfo>().ApplicationVersion;
        var region = CurrentCountryModel.Value?.Region;
        VersionText?.Text = $"v{version} - {Managers.AppManager.GetCurrentBuildNumber()} {region}";
    }

    protected override void OnRemoved() => Managers.LocalizationManager.Changed -= RefreshLanguage;

    private static void Say(TemplateLocalize? label, string key)
    {
        label?.SetValue("");
        label?.Key = key;
    }

    /// <summary>Hides the label while its text is missing: at the start of the program the screen appears before the texts are loaded.</summary>
    private void RefreshLanguage() => LoadingText?.SceneObject.SetActive(Managers.LocalizationManager.TryTranslate(LoadingText.Key!, out _));

    /// <summary>
    /// Replaces a default picture by the season's. The default one stays until then, because the game would be visible through an
    /// empty image.
    /// </summary>
    private async Task ShowSeasonal(Image? image, string key)
    {
        if (image is null || image.Sprite?.Texture.Name == key)
            return;

        var loader = Managers.AssetManager.LoadAssetAsync<Sprite>(key);
        Destroyed += _ => loader.Dispose();
        await App.Loop.Until(() => loader.IsDone, Lifetime);
        image.Sprite = loader.Result ?? image.Sprite;
    }
}
