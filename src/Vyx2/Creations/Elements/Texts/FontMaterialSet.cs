using Engine.Text;

namespace Vyx2.Creations;

/// <summary>A font that texts can have, with the effects that go with it.</summary>
[Authored]
public sealed class FontMaterialSet
{
    public Font? Font { get; set; }

    public float LineSpacing { get; set; }

    public float SizeMultiplier { get; set; } = 1f;

    public MaterialSetting[] Materials { get; set; } = [];
}
