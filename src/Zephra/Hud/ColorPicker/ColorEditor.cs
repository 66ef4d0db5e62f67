using System.Numerics;
using Engine.Drawing;
using Engine.UI;
using SkiaSharp;

namespace Zephra.Hud;

/// <summary>Mixes any colour with three sliders. Their tracks show the colours that each would give.</summary>
public sealed class ColorEditor : Component
{
    private const int TrackPixels = 48;

    private Color color;

    /// <summary>Hue, saturation and brightness. They are stored too, because a grey or black colour does not contain its hue.</summary>
    private Vector3 hsv;

    /// <summary>Raised when the player moves a slider, but not when code sets the colour.</summary>
    public event Action<Color>? ColorChanged;

    public event Action? CloseClicked;

    public event Action? UseClicked;

    [NotAuthored]
    public Color Color
    {
        get => color;
        set
        {
            if (value == color)
                return;

            color = value;
            value.ToSkia().ToHsv(out var hue, out var saturation, out var brightness);
            hsv = new Vector3(hue / 360f, saturation / 100f, brightness / 100f);
            Show();
        }
    }

    /// <summary>The sliders for hue, saturation and brightness, in this order.</summary>
    [Authored]
    private Slider[] Sliders { get; set; } = [];

    [Authored]
    private RawImage[] Tracks { get; set; } = [];

    [Authored]
    private Button CloseButton { get; set; } = null!;

    [Authored]
    private Button UseButton { get; set; } = null!;

    protected override void OnCreated()
    {
        foreach (var (channel, slider) in Sliders.Index())
            slider.Changed.Add(value => Change(channel, value));
        CloseButton.Clicked.Add(() => CloseClicked?.Invoke());
        UseButton.Clicked.Add(() => UseClicked?.Invoke());
        Show();
    }

    protected override void Release()
    {
        foreach (var track in Tracks)
            track.Texture?.Destroy();
        base.Release();
    }

    private static Color ColorOf(Vector3 hsv) => Color.FromSkia(SKColor.FromHsv(hsv.X * 360f % 360f, hsv.Y * 100f, hsv.Z * 100f));

    private void Change(int channel, float value)
    {
        hsv[channel] = value;
        color = ColorOf(hsv);
        Show();
        ColorChanged?.Invoke(color);
    }

    private void Show()
    {
        for (var channel = 0; channel < Sliders.Length; channel++)
        {
            var pixels = new Color[TrackPixels];
            var shown = channel == 0 ? new Vector3(0f, 0.75f, 1f) : hsv;
            for (var x = 0; x < TrackPixels; x++)
            {
                shown[channel] = x / (TrackPixels - 1f);
                pixels[x] = ColorOf(shown);
            }

            (Tracks[channel].Texture ??= new Texture(TrackPixels, 1)).SetPixels(pixels);
            Sliders[channel].SetSilently(hsv[channel]);
        }
    }
}
