namespace Vyx2.UI;

/// <summary>Asks for a screen that lies over the others in its own way.</summary>
public sealed class UIEventVYX2(UIEventVYX2Type type, ShowCustomizedPayload showCustomizedPayload) : EventBase
{
    public UIEventVYX2Type Type { get; } = type;

    public ShowCustomizedPayload ShowCustomizedPayload { get; } = showCustomizedPayload;
}
