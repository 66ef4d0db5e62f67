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
