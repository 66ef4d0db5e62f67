using System.Numerics;
using System.Text;
using Engine.Drawing;

namespace Gallery.Pages;

/// <summary>Sprites for pages, written in place.</summary>
internal static class Shapes
{
    /// <summary>Takes the content of an SVG picture of 64 x 64 units, or of a part of them.</summary>
    public static Sprite Draw(string shape, float border = 0f, int width = 64)
    {
        var svg = $"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 {width} 64'>{shape}</svg>";
        return new Sprite(Texture.Decode(Encoding.UTF8.GetBytes(svg), "shape", longestSide: 128 * 64 / width), border: new Vector4(border * 2f));
    }
}
