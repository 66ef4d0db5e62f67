using System.Numerics;
using Engine.UI;
using Vyx2.UI;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>Makes the bar a part of the main screen: it lies behind shops and popups, and is not seen where the corner buttons are not.</summary>
public sealed class ActivityBarInHud : Component
{
    /// <summary>Between the names over the avatars and the first layer of screens, with room for the bubbles.</summary>
    private const int SortingOrder = -3;

    /// <summary>Below this width the gap in the top bar is too small, and the bar gets a row of its own under the corner buttons.</summary>
    private const float WidthWithGap = 1400f;

    private static readonly (Vector2 Position, Vector2 Size) OwnRow = (new(0f, -312f), new(-44f, 132f));

    private Canvas canvas = null!;
    private RectTransform strip = null!;
    private (Vector2 Position, Vector2 Size) gap;

    protected override void OnCreated()
    {
        canvas = this.GetOrAdd<Canvas>();
        (canvas.OverridesSorting, canvas.SortingOrder) = (true, SortingOrder);
        strip = this.Get<UILoadable>()!.GetComponentById("activity-bar-strip")!.RectTransform;
        gap = (strip.AnchoredPosition, strip.SizeDelta);
        OnLateFrame();
    }

    protected override void OnLateFrame()
    {
        canvas.Enabled = PersistentUIManager.Instance.PersistentUiIsReady(PersistentUIType.MainUITopLeft, out var corner) && corner!.SceneObject.ActiveSelf;
        (strip.AnchoredPosition, strip.SizeDelta) = RectTransform.Width < WidthWithGap ? OwnRow : gap;
    }
}
