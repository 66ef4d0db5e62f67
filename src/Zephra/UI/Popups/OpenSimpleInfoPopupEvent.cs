namespace Zephra.UI;

/// <summary>Asks for a message with one button. All texts are translation keys.</summary>
public sealed class OpenSimpleInfoPopupEvent(string titleKey, string bodyKey, string buttonKey) : EventBase
{
    public string TitleKey { get; } = titleKey;

    public string BodyKey { get; } = bodyKey;

    public string ButtonKey { get; } = buttonKey;
}
