namespace Vyx2.UI;

/// <summary>A screen, and how it lies over the others.</summary>
public sealed class ShowCustomizedPayload
{
    /// <summary>The ui id.</summary>
    public string Id { get; init; } = "";

    public string Layer { get; init; } = "";

    public bool CloseOnClickOutside { get; init; }

    public bool HasBlackBackground { get; init; }
}
