namespace Zephra.Core;

/// <summary>Knows the size and the shape of the game's picture, and tells who lays things out when it changes.</summary>
public sealed class DeviceStateManager : IManager
{
    private ScreenOrientation orientation = App.Screen.Orientation;
    private PixelSize dimensions = ScreenSize;
    private float screenDiagonalInches;
    private DeviceDisplayStateHandler? handler;

    /// <summary>Raised only where the game itself turns the picture.</summary>
    public event Action<ScreenOrientation>? OnOrientationChanged;

    /// <summary>Raised when the root canvas has its new size.</summary>
    public event Action<PixelSize>? OnDimensionsChanged;

    private static PixelSize ScreenSize => new(App.Screen.Width, App.Screen.Height);

    /// <summary>Watches the root canvas, where there is one; a later call watches the present one instead.</summary>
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

    /// <summary>Measured once, so that a player who resizes the window does not change the kind of his device.</summary>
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

    /// <summary>A window that a player makes higher than wide is a phone that was turned.</summary>
    private void OnDisplayChanged()
    {
        if (ScreenSize == dimensions)
            return;

        dimensions = ScreenSize;
        orientation = App.Screen.Orientation;
        OnDimensionsChanged?.Invoke(dimensions);
    }
}
