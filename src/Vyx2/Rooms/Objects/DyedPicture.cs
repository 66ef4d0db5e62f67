using Engine.Drawing;
using Vyx2.Avatars;

namespace Vyx2.Rooms;

/// <summary>Dyes the sprite beside it, once for each choice of colours, so that a dyed thing is as quick to draw as any other.</summary>
public sealed class DyedPicture : Component, IColorableRenderer
{
    private const int Channels = 4;

    private Sprite? drawn;
    private Texture? dyed;
    private Color[] shown = [];

    /// <summary>The picture without its colours, above how much of each colour every pixel has.</summary>
    public Texture Dyes { get; set; } = null!;

    /// <summary>The colours that the sprite has undyed.</summary>
    public Color[] Drawn { get; set; } = [];

    /// <summary>What is missing keeps the colour that it has in the drawing.</summary>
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
