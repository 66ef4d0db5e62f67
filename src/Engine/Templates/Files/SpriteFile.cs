using System.Numerics;
using Engine.Drawing;

namespace Engine;

/// <summary>
/// Optional settings for a picture that is used as a sprite. They are in a file beside the
/// picture, such as "panel.sprite.json" for "panel.svg".
/// </summary>
internal sealed class SpriteFile
{
    /// <summary>The widths of the edges that are never stretched, in pixels: left, bottom, right, top.</summary>
    public Vector4 Border { get; set; }

    public Vector2 Pivot { get; set; } = new(0.5f);

    public float PixelsPerUnit { get; set; } = 100f;

    public static Sprite Read(ResourceFile picture, Texture texture)
    {
        var companion = Path.ChangeExtension(picture.FullPath, ".sprite.json");
        var settings = new SpriteFile();
        if (File.Exists(companion))
        {
            try
            {
                using var reader = new Newtonsoft.Json.JsonTextReader(File.OpenText(companion));
                AuthoredJson.Serializer(isStrict: true).Populate(reader, settings);
            }
            catch (Exception e)
            {
                throw DamagedContentException.From(Path.ChangeExtension(picture.Name, ".sprite.json"), null, e);
            }
        }

        return new Sprite(texture, pivot: settings.Pivot, pixelsPerUnit: settings.PixelsPerUnit, border: settings.Border);
    }
}
