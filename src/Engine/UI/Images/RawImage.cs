using System.Numerics;
using Engine.Drawing;

namespace Engine.UI;

/// <summary>Shows any part of a texture. Beyond the texture's edges, its outermost pixels continue. A negative width mirrors the picture.</summary>
public class RawImage : Graphic
{
    private Texture? texture;
    private Rect uvArea = new(0f, 0f, 1f, 1f);

    public Texture? Texture
    {
        get => texture.OrNull();
        set
        {
            if (value == texture)
                return;

            texture = value;
            MarkMeshStale();
        }
    }

    /// <summary>The visible part of the texture, in fractions from its lower-left corner.</summary>
    public Rect UVArea
    {
        get => uvArea;
        set
        {
            if (value == uvArea)
                return;

            uvArea = value;
            MarkMeshStale();
        }
    }

    protected override Texture? Picture => Texture;

    protected override void BuildMesh(TriangleMesh target)
    {
        var min = Texture?.ToPixels(uvArea.Min) ?? Vector2.Zero;
        var max = Texture?.ToPixels(uvArea.Max) ?? Vector2.Zero;
        target.AddQuad(RectTransform.Area, min, max, Color.White);
    }
}
