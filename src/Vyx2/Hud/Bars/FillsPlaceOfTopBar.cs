using System.Numerics;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Lets a screen that leaves room for the top bar reach the window's edge where that bar is not shown, as over an editor.</summary>
public sealed class FillsPlaceOfTopBar : Component
{
    private const float BarHeight = 122f;

    protected override void OnCreated() => OnLateFrame();

    protected override void OnLateFrame() => RectTransform.OffsetMax = new Vector2(0f, PartOfMainScreen.IsShown(PersistentUIType.MainUITop) ? 0f : BarHeight);
}
