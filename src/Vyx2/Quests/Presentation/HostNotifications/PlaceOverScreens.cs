using System.Numerics;
using Vyx2.Hud;

namespace Vyx2.Quests;

/// <summary>Moves the host's banner and makes it lower while a screen is open, so that it does not cover what the player reads there.</summary>
public sealed class PlaceOverScreens : Component
{
    /// <summary>The way from the usual place in a wide window. A high one has room enough above its screens.</summary>
    public Vector2 Shift { get; set; }

    /// <summary>The height at the shifted place.</summary>
    public float Height { get; set; }

    protected override void OnFrame()
    {
        var isShifted = App.Screen.Width >= App.Screen.Height && Notices.Screens.Any();
        var usualHeight = ((RectTransform)Transform.Parent!).Height;
        RectTransform.AnchoredPosition = isShifted ? Shift : Vector2.Zero;
        RectTransform.SizeDelta = isShifted ? new Vector2(0f, Height - usualHeight) : Vector2.Zero;
    }
}
