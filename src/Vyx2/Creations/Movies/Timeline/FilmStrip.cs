using System.Numerics;
using Engine.Drawing;
using Engine.UI;

namespace Vyx2.Creations;

/// <summary>Fills a strip with copies of a picture from left to right. They are as high as the strip, and the last one is cut off.</summary>
public sealed class FilmStrip : RawImage
{
    protected override void BuildMesh(TriangleMesh target)
    {
        var area = RectTransform.Area;
        if (Texture is not { } texture || area.Height <= 0f)
        {
            base.BuildMesh(target);
            return;
        }

        var width = area.Height * texture.Width / texture.Height;
        for (var left = 0f; left < area.Width; left += width)
        {
            var shown = MathF.Min(width, area.Width - left);
            target.AddQuad(
                new Rect(area.XMin + left, area.YMin, shown, area.Height), texture.ToPixels(Vector2.Zero), texture.ToPixels(new Vector2(shown / width, 1f)), Color.White);
        }
    }
}
