/*
 * Loads and saves the overlay settings of a screen, and closes the screen through its UILoadable
 * instead of destroying the object. ToData nests the settings under KEY, whereas
 * SetPropertiesFromData expects that inner dictionary itself.
 */
namespace Zephra.UI;

/// <summary>The overlay of a screen with a layout file. The file holds its settings under a key of their own.</summary>
public sealed class OverlaySettingsUI : OverlaySettings
{
    public const string KEY = "overlay";
    public const string STYLE_KEY = "style";
    public const string STYLE_LABEL_KEY = "style-label";
    public const string CLOSE_ON_CLICK_KEY = "close-on-click";

    public UILoadable? AttachedUILoadable => SceneObject.Get<UILoadable>();

    public void SetPropertiesFromData(Dictionary<string, object?> settingsData)
    {
        // An id takes precedence over a label, and a blank one counts as missing. With neither,
        // the present style settings stay, while a missing close-on-click becomes false.
        if (settingsData.GetString(STYLE_KEY) is { } id && !string.IsNullOrWhiteSpace(id))
            ChosenStyle = Managers.StyleManager.GetStyle(id, this) as ImageStyle;
        else if (settingsData.GetString(STYLE_LABEL_KEY) is { } label && !string.IsNullOrWhiteSpace(label))
            StyleId = label;

        CloseOnClick = settingsData.BoolOr(CLOSE_ON_CLICK_KEY, false);
    }

    public void ToData(Dictionary<string, object?> data)
    {
        var settings = new Dictionary<string, object?> { [CLOSE_ON_CLICK_KEY] = CloseOnClick };
        // GetStyle may have copied the chosen style's label into StyleId, so the id is checked
        // first.
        if (ChosenStyle.IsAlive())
            settings[STYLE_KEY] = ChosenStyle.Id;
        else if (StyleId.Length > 0)
            settings[STYLE_LABEL_KEY] = StyleId;
        data[KEY] = settings;
    }

    protected override void OnClose() => AttachedUILoadable?.Close();
}
