using System.Numerics;

namespace Engine;

/// <summary>The size and density of the window's drawing area, in pixels.</summary>
public sealed class ScreenInfo
{
    private const float UsualDpi = 96f;

    public int Width { get; private set; } = 1280;

    public int Height { get; private set; } = 720;

    /// <summary>Dots per inch of the screen; 0 if the machine does not tell.</summary>
    public float Dpi { get; set; }

    public float PixelsPerInch => Dpi > 0f ? Dpi : UsualDpi;

    /// <summary>The pixel density relative to a usual screen with 96 dots per inch.</summary>
    public float Density => PixelsPerInch / UsualDpi;

    public Vector2 Size => new(Width, Height);

    public Rect SafeArea => new(0f, 0f, Width, Height);

    public ScreenOrientation Orientation => Width > Height ? ScreenOrientation.LandscapeLeft : ScreenOrientation.Portrait;

    /// <summary>The wanted number of frames per second.</summary>
    public int TargetFrameRate { get; set; } = 60;

    public event Action? Resized;

    public void Resize(int width, int height)
    {
        width = Math.Max(1, width);
        height = Math.Max(1, height);
        if (width == Width && height == Height)
            return;

        Width = width;
        Height = height;
        Receivers.Tell(Resized, static receiver => receiver());
    }
}
