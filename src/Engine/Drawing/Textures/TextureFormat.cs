namespace Engine.Drawing;

/// <summary>The layout of a texture's raw data. Files store these names, so they must stay the same.</summary>
public enum TextureFormat
{
    /// <summary>Means "unknown" in stored descriptions. No texture uses it.</summary>
    Alpha8 = 0,

    /// <summary>Four bytes per pixel, with colours that are not premultiplied with alpha.</summary>
    RGBA32 = 1,

    /// <summary>Blocks of 4x4 pixels in 16 bytes; see <see cref="BlockCodec"/>.</summary>
    Block4x4 = 2,
}
