using Engine.Drawing;
using Vyx2.Avatars;

namespace Vyx2.Rooms;

/// <summary>Colours the sprite on the same object. A new texture is made for each choice of colours, so that drawing costs no extra time.</summary>
public sealed class DyedPicture : Component, IColorableRenderer
{
    private const int Channels = 4;

    private Sprite? drawn;
    private Texture? dyed;
    private Color[] shown = [];

    /// <summary>
    /// A texture with two halves: the upper one is the picture without its colours, the lower one how much of each colour every pixel contains.
    /// </summary>
    public Texture Dyes { get; set; } = null!;

    /// <summary>The original colours of the sprite.</summary>
    public Color[] Drawn { get; set; } = [];

    /// <summary>Colours the sprite. Colours that are missing in the list keep their original value.</summary>
    public void SetColors(IReadOnlyList<Color> colors)
    {
        Color[] wanted = [.. Drawn.Select((own, index) => index < colors.Count ? colors[index] : own)];
        var renderer = this.Get<SpriteRenderer>()!;
        drawn ??= renderer.Sprite!;
        if (wanted.SequenceEqual(shown.Length > 0 ? shown : Drawn))
            return;

        shown = wanted;
        var former = dyed;
        dyed = wanted.SequenceEqual(Drawn) ? null : Dye(wanted);
        renderer.Sprite = dyed is null ? drawn : new Sprite(dyed, pivot: drawn.Pivot, pixelsPerUnit: drawn.PixelsPerUnit);
        former?.Destroy();
    }

    protected override void OnRemoved() => dyed?.Destroy();

    private Texture Dye(Color[] colors)
    {
        var (source, length) = (Dyes.GetRawData(), Dyes.Width * Dyes.Height / 2 * Channels);
        var pixels = source[length..];
        var paints = colors.Select(color => color.ToSkia()).Select(paint => new[] { (int)paint.Red, paint.Green, paint.Blue }).ToArray();
        for (var at = 0; at < length; at += Channels)
        {
            for (var paint = 0; paint < paints.Length; paint++)
            {
                var share = source[at + paint];
                for (var channel = 0; share > 0 && channel < Channels - 1; channel++)
                    pixels[at + channel] = (byte)Math.Min(byte.MaxValue, pixels[at + channel] + (share * paints[paint][channel] / byte.MaxValue));
            }
        }

        var result = new Texture(Dyes.Width, Dyes.Height / 2);
        result.SetRawData(pixels);
        return result;
    }
}
