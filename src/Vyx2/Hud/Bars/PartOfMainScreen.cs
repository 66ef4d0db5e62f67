using Engine.UI;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Puts its object behind shops and popups, and hides it where the corner buttons are hidden.</summary>
public class PartOfMainScreen : Component, IBesideScreens
{
    /// <summary>Between the names over the avatars and the first layer of screens, with room for bubbles.</summary>
    private const int SortingOrder = -3;

    private Canvas canvas = null!;

    public bool IsVisible => canvas.Enabled;

    public bool HasOpenScreen => ScreenPlace is { ChildCount: > 0 };

    /// <summary>Where it opens such a screen.</summary>
    [Authored]
    private RectTransform? ScreenPlace { get; set; }

    protected virtual bool IsWanted => IsShown(PersistentUIType.MainUITopLeft);

    protected static bool IsShown(PersistentUIType overlay) =>
        PersistentUIManager.Instance.PersistentUiIsReady(overlay, out var rect) && rect!.SceneObject.ActiveSelf;

    protected override void OnCreated()
    {
        canvas = this.GetOrAdd<Canvas>();
        (canvas.OverridesSorting, canvas.SortingOrder) = (true, SortingOrder);
        OnLateFrame();
    }

    protected override void OnLateFrame() => canvas.Enabled = IsWanted;
}
