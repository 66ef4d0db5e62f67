namespace Vyx2.UI;

/// <summary>Names a screen, and says how it is shown on top of others.</summary>
public sealed class ShowCustomizedPayload
{
    /// <summary>The screen's id in the layouts.</summary>
    public string Id { get; init; } = "";

    public string Layer { get; init; } = "";

    public bool CloseOnClickOutside { get; init; }

    public bool HasBlackBackground { get; init; }
}
