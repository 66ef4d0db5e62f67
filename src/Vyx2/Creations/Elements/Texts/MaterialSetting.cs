using Engine.Drawing;

namespace Vyx2.Creations;

/// <summary>An effect on letters, and the colours of it that the player can choose.</summary>
[Authored]
public sealed class MaterialSetting
{
    public Material? Material { get; set; }

    public bool UseOutlineColor { get; set; }

    public bool UseUnderlayColor { get; set; }
}
