namespace Zephra.Core;

/// <summary>Knows the size and orientation of the game's picture, and raises events when they change.</summary>
public sealed class DeviceStateManager : IManager
{
    private ScreenOrientation orientation = App.Screen.Orientation;
    private PixelSize dimensions = ScreenSize;
    private float screenDiagonalInches;
    private DeviceDisplayStateHandler? handler;

    /// <summary>Raised only by <see cref="ForceOrientation"/>, not when the player resizes the window.</summary>
    public event Action<ScreenOrientation>? OnOrientationChanged;

    /// <summary>Raised after the root canvas has taken its new size.</summary>
    public event Action<PixelSize>? OnDimensionsChanged;

    private static PixelSize ScreenSize => new(App.Screen.Width, App.Screen.Height);

    /// <summary>Starts to watch the root canvas, if there is one. Call it again when the canvas was replaced.</summary>
    public void Initialize()
    {
        handler.OrNull()?.Destroy();
        handler = null;
        if (Managers.UIManager.RootCanvas.OrNull() is not { } canvas)
            return;

        handler = canvas.SceneObject.AddComponent<DeviceDisplayStateHandler>();
        handler.Callback = OnDisplayChanged;
    }

    public bool IsLandscape() => orientation is ScreenOrientation.LandscapeLeft or ScreenOrientation.LandscapeRight;

    /// <summary>Measured only once, so that the kind of device does not change when the player resizes the window.</summary>
    public float GetScreenDiagonalInches()
    {
        if (screenDiagonalInches == 0f)
            screenDiagonalInches = App.Screen.Size.Length() / App.Screen.PixelsPerInch;
        return screenDiagonalInches;
    }

    public void ForceOrientation(ScreenOrientation newOrientation)
    {
        orientation = newOrientation;
        OnOrientationChanged?.Invoke(newOrientation);
        OnDimensionsChanged?.Invoke(dimensions);
    }

    /// <summary>Takes over a new size. A window that has become higher than wide counts as a device held upright.</summary>
    private void OnDisplayChanged()
    {
        if (ScreenSize == dimensions)
            return;

        dimensions = ScreenSize;
        orientation = App.Screen.Orientation;
        OnDimensionsChanged?.Invoke(dimensions);
    }
}
