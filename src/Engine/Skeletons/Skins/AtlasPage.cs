using Engine.Drawing;
using SkiaSharp;

namespace Engine.Skeletons;

/// <summary>A texture atlas: one picture that contains many attachments side by side.</summary>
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

    /// <summary>Returns the picture and decodes it again if necessary; the result of that is not kept. May run on any thread.</summary>
    public SKImage ReadPixels() => pixels ?? (encoded is null ? texture!.Image : PictureDecoder.Decode(encoded, name, 0));

    /// <summary>Drops the decoded picture. It is left to the garbage collector, because another thread may still be reading it.</summary>
    public void ForgetPixels() => pixels = null;
}
