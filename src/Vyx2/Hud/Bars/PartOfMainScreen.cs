using Engine.UI;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Places its object behind shops and popups, and hides it whenever the corner buttons of the main screen are hidden.</summary>
public class PartOfMainScreen : Component, IBesideScreens
{
    /// <summary>Lies between the names above the avatars and the lowest layer of screens, and leaves room for speech bubbles.</summary>
    private const int SortingOrder = -3;

    private Canvas canvas = null!;

    public bool IsVisible => canvas.Enabled;

    public virtual bool HasOpenScreen => ScreenPlace is { ChildCount: > 0 };

    /// <summary>The place in which this part opens a screen of its own; null if it opens none.</summary>
    [Authored]
    private RectTransform? ScreenPlace { get; set; }

    /// <summary>Whether the part hides while a screen is open in a high window. Panels such as the backpack would cover only half of it there.</summary>
    [Authored]
    private bool GivesWayInHighWindow { get; set; }

    protected virtual bool IsWanted => IsShown(PersistentUIType.MainUITopLeft)
        && !(GivesWayInHighWindow && App.Screen.Height > App.Screen.Width && Notices.Screens.Any());

    public static bool IsShown(PersistentUIType overlay) =>
        PersistentUIManager.Instance.PersistentUiIsReady(overlay, out var rect) && rect!.SceneObject.ActiveSelf;

    protected override void OnCreated()
    {
        canvas = this.GetOrAdd<Canvas>();
        (canvas.OverridesSorting, canvas.SortingOrder) = (true, SortingOrder);
        OnLateFrame();
    }

    protected override void OnLateFrame() => canvas.Enabled = IsWanted;
}
