using Engine.Drawing;
using SkiaSharp;

namespace Engine.Skeletons;

/// <summary>The picture on which attachments lie side by side.</summary>
internal sealed class AtlasPage
{
    private readonly byte[]? encoded;
    private readonly string name;
    private SKImage? pixels;
    private Texture? texture;

    public AtlasPage(byte[] encoded, string name)
    {
        (this.encoded, this.name) = (encoded, name);
        pixels = ReadPixels();
    }

    public AtlasPage(Texture texture, Material material)
    {
        this.texture = texture;
        name = texture.Name;
        Material = material;
    }

    public Material? Material { get; }

    public bool HasFewRows { get; init; }

    public Texture Texture => texture ??= new Texture(ReadPixels(), name);

    /// <summary>Works on any thread. What had to be decoded again is not kept.</summary>
    public SKImage ReadPixels() => pixels ?? (encoded is null ? texture!.Image : PictureDecoder.Decode(encoded, name, 0));

    /// <summary>Leaves them to the collector, because a bake may be reading them.</summary>
    public void ForgetPixels() => pixels = null;
}
