namespace Engine.Drawing;

/// <summary>How the raw data of a texture is laid out. The names stand in files.</summary>
public enum TextureFormat
{
    /// <summary>Stands for "unknown" in stored descriptions; no texture is kept in it.</summary>
    Alpha8 = 0,

    /// <summary>Four bytes a pixel, straight alpha.</summary>
    RGBA32 = 1,

    /// <summary>Blocks of 4x4 pixels in 16 bytes; see <see cref="BlockCodec"/>.</summary>
    Block4x4 = 2,
}

public static class TextureFormats
{
    /// <summary>The exact length of the raw data of a picture.</summary>
    public static int ByteLength(this TextureFormat format, int width, int height) => format switch
    {
        TextureFormat.RGBA32 => checked(width * height * 4),
        TextureFormat.Block4x4 => checked(width * height),
        _ => throw new ArgumentException($"Textures are not kept as {format}."),
    };
}
