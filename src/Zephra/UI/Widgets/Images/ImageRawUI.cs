using Engine.Drawing;
using Engine.UI;

namespace Zephra.UI;

/// <summary>Shows a whole texture; meant for pictures that are created at run time.</summary>
[UIBaseSetup(Element = TypeName, Owner = ZephraElement)]
public sealed class ImageRawUI : UIBase
{
    public const string TypeName = "image-raw";

    public RawImage Image { get; private set; } = null!;

    public int TextureWidth => Image.Texture?.Width ?? 1;

    public int TextureHeight => Image.Texture?.Height ?? 1;

    public override string GetTypeName() => TypeName;

    public override void Generate()
    {
        Image = SceneObject.AddComponent<RawImage>();
        Image.TakesHits = false;
    }

    public void SetTexture(Texture? texture) => Image.Texture = texture;
}
