namespace Engine.Drawing;

public static class TextureFormats
{
    /// <summary>The exact number of bytes that the raw data of a picture takes.</summary>
    public static int ByteLength(this TextureFormat format, int width, int height) => format switch
    {
        TextureFormat.RGBA32 => checked(width * height * 4),
        TextureFormat.Block4x4 => checked(width * height),
        _ => throw new ArgumentException($"Textures are not kept as {format}."),
    };
}
