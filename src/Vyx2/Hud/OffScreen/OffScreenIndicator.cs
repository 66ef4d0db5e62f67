using System.Numerics;
using Engine.Drawing;
using Engine.UI;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Marks at the edge of the screen where a thing is that cannot be seen.</summary>
public class OffScreenIndicator : UILoadable
{
    private static readonly Vector2 FarAway = new(999_999f);

    private Transform? target;
    private Camera? mainCamera;
    private OffScreenUIConfig config = null!;
    private bool isShown;

    [NotAuthored]
    protected Button Btn { get; private set; } = null!;

    public void Setup(Transform newTarget, OffScreenUIConfig newConfig, Camera camera)
    {
        (target, config, mainCamera) = (newTarget, newConfig, camera);
        isShown = false;
        RectTransform.AnchoredPosition = FarAway;
        Follow();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        Btn = SceneObject.AddComponent<Button>();
        Btn.Clicked.Add(() => EventBus.Instance.Publish(new OffScreenIndicatorEvent(OffScreenIndicatorEventType.Clicked, target)));
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        Follow();
    }

    /// <summary>Moves the mark as near to the place as the edges allow, on the way from the middle.</summary>
    protected virtual void PlaceIndicatorWithinBounds(Vector2 destination)
    {
        var half = ((RectTransform)Transform.Parent!).Size / 2f;
        var (min, max) = (
            RectTransform.Size / 2f - half + new Vector2(config.PaddingLeft, config.PaddingBottom),
            half - RectTransform.Size / 2f - new Vector2(config.PaddingRight, config.PaddingTop));
        var share = Math.Min(ShareWithin(destination.X, min.X, max.X), ShareWithin(destination.Y, min.Y, max.Y));
        RectTransform.AnchoredPosition = destination * share;
    }

    private static float ShareWithin(float value, float min, float max) => value < min ? min / value : value > max ? max / value : 1f;

    private void Follow()
    {
        if (!target.IsAlive() || !mainCamera.IsAlive() || Transform.Parent is not RectTransform parent)
            return;

        var seen = mainCamera.WorldToViewport(target.Position + config.TargetOffset);
        var isInView = seen is { X: >= 0f and <= 1f, Y: >= 0f and <= 1f };
        if (!isInView || config.FollowWhenTargetIsOnScreen)
            PlaceIndicatorWithinBounds((new Vector2(seen.X, seen.Y) - new Vector2(0.5f)) * parent.Size);
        if (isInView && isShown)
            RectTransform.AnchoredPosition = FarAway;
        isShown = !isInView;
    }
}
