using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>What the player sees after the feedback form.</summary>
internal static class FeedbackScreens
{
    private const string Back = nameof(UIConfig.FixedLayers.Back);

    public static UILoadable OpenSpinner() => Managers.UIManager.OpenById("52fbf8ee-8661-4d23-baec-f82af8516005", Back);

    public static void OpenThanks() => Managers.UIManager.OpenById("9c60fefb-90ac-4fdd-ace2-d97dfd2418f2", Back).Loaded += FeedbackDoneUILoaded;

    private static void FeedbackDoneUILoaded(UILoadable screen) =>
        screen.GetComponentById<ButtonUI>("b6b02452-36a4-4533-9e58-0d73fc5986bc")?.Clicked += screen.Close;
}
