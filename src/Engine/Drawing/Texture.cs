using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A picture that graphics are painted with. Its origin is the lower-left corner.</summary>
public class Texture : EngineObject
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private SKImage image;
    private SKShader? shader;

    public Texture(SKImage image, string name = "")
    {
        this.image = image;
        Name = name;
    }

    public int Width => image.Width;

    public int Height => image.Height;

    public SKImage Image
    {
        get
        {
            ThrowIfDestroyed();
            return image;
        }

        protected set
        {
            image.Dispose();
            image = value;
            shader?.Dispose();
            shader = null;
            App.Current?.Stage.MarkChanged();
        }
    }

    /// <summary>Paints with the picture; beyond its edges the outermost pixels go on.</summary>
    internal SKShader Shader => shader ??= Image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Smooth);

    /// <summary>Turns a point in 0..1 from the lower-left corner into the pixels that meshes use.</summary>
    public Vector2 ToPixels(Vector2 uv) => new(uv.X * Width, (1f - uv.Y) * Height);

    protected override void Release()
    {
        shader?.Dispose();
        image.Dispose();
    }
}
