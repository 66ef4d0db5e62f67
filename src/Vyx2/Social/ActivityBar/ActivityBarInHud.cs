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

    /// <summary>A high window has no gap in its top bar, so the bar gets a row of its own below the corner buttons.</summary>
    private static readonly Vector2 HighPosition = new(0f, -312f);
    private static readonly Vector2 HighSize = new(-44f, 132f);

    private Canvas canvas = null!;

    protected override void OnCreated()
    {
        canvas = this.GetOrAdd<Canvas>();
        (canvas.OverridesSorting, canvas.SortingOrder) = (true, SortingOrder);
        OnLateFrame();
        if (this.Get<UILoadable>()?.GetComponentById("activity-bar-strip") is { } strip)
        {
            var place = strip.SceneObject.AddComponent<PlaceByScreenShape>();
            (place.HighPosition, place.HighSize) = (HighPosition, HighSize);
        }
    }

    protected override void OnLateFrame() =>
        canvas.Enabled = PersistentUIManager.Instance.PersistentUiIsReady(PersistentUIType.MainUITopLeft, out var corner) && corner!.SceneObject.ActiveSelf;
}
