using System.Numerics;

namespace Zephra.UI;

/// <summary>The room that a model has in a list, whether it is shown or not.</summary>
public sealed class ItemListPanelElement
{
    public Vector2 Size { get; set; }

    public bool IsVertical { get; init; }

    public required object Model { get; set; }

    /// <summary>Whether it was given at the end of the list and not in front of it.</summary>
    public bool Appended { get; init; }

    /// <summary>Where it begins along the list.</summary>
    public float GlobalPosition { get; set; }

    /// <summary>What shows the model now.</summary>
    public ItemListRendererBase? RepresentingRenderer { get; set; }

    /// <summary>Whether nothing can show the model, which has been reported.</summary>
    internal bool IsPassedOver { get; set; }

    public float GetSizeBasedOnLayout() => IsVertical ? Size.Y : Size.X;
}
