using Engine.Drawing;

namespace Vyx2.Creations;

/// <summary>An effect on letters, and which of its colours the player may choose.</summary>
[Authored]
public sealed class MaterialSetting
{
    public Material? Material { get; set; }

    public bool UseOutlineColor { get; set; }

    public bool UseUnderlayColor { get; set; }
}
