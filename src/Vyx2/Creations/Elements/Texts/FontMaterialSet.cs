using Engine.Text;

namespace Vyx2.Creations;

/// <summary>A font that can be chosen for texts, and the effects that go with it.</summary>
[Authored]
public sealed class FontMaterialSet
{
    public Font? Font { get; set; }

    public float LineSpacing { get; set; }

    public float SizeMultiplier { get; set; } = 1f;

    /// <summary>The effects for this font; empty if it uses the ones that are shared by all fonts.</summary>
    public MaterialSetting[] Materials { get; set; } = [];
}
