using System.Numerics;
using Vyx2.Hud;

namespace Vyx2.Quests;

/// <summary>Moves the host's banner while a screen is open, so that it does not cover what the player reads there.</summary>
public sealed class PlaceOverScreens : Component
{
    /// <summary>The way from the usual place in a wide window. A high one has room enough above its screens.</summary>
    public Vector2 Shift { get; set; }

    protected override void OnFrame() =>
        RectTransform.AnchoredPosition = App.Screen.Width >= App.Screen.Height && Notices.Screens.Any() ? Shift : Vector2.Zero;
}
