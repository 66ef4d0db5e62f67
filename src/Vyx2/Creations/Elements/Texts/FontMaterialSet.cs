using Engine.Text;

namespace Vyx2.Creations;

/// <summary>A font that texts can have, with the effects that go with it.</summary>
[Authored]
public sealed class FontMaterialSet
{
    public Font? Font { get; set; }

    public float LineSpacing { get; set; }

    public float SizeMultiplier { get; set; } = 1f;

    /// <summary>None for those that all fonts have.</summary>
    public MaterialSetting[] Materials { get; set; } = [];
}
