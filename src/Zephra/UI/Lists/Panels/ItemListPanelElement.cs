using System.Numerics;

namespace Zephra.UI;

/// <summary>The place and size of a model in a list, whether the model is visible or not.</summary>
public sealed class ItemListPanelElement
{
    public Vector2 Size { get; set; }

    public bool IsVertical { get; init; }

    public required object Model { get; set; }

    /// <summary>Whether the model was added at the end of the list rather than at the beginning.</summary>
    public bool Appended { get; init; }

    /// <summary>The position along the list at which the element begins.</summary>
    public float GlobalPosition { get; set; }

    /// <summary>The renderer that shows the model at present.</summary>
    public ItemListRendererBase? RepresentingRenderer { get; set; }

    /// <summary>Whether the model is left out because no renderer can show it. This has been reported.</summary>
    internal bool IsPassedOver { get; set; }

    public float GetSizeBasedOnLayout() => IsVertical ? Size.Y : Size.X;
}
