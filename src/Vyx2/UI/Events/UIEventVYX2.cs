namespace Vyx2.UI;

/// <summary>Asks to open a screen with its own settings for layer, background and closing.</summary>
public sealed class UIEventVYX2(UIEventVYX2Type type, ShowCustomizedPayload showCustomizedPayload) : EventBase
{
    public UIEventVYX2Type Type { get; } = type;

    public ShowCustomizedPayload ShowCustomizedPayload { get; } = showCustomizedPayload;
}
