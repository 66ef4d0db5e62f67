using System.Numerics;
using Engine.Drawing;
using Engine.UI;
using Vyx2.Rooms;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>A mark at the edge of the screen that shows where an object out of view is. Like every screen, it is removed with its scene.</summary>
public class OffScreenIndicator : UILoadable
{
    private static readonly Vector2 FarAway = new(999_999f);

    private Transform? target;
    private Camera? mainCamera;
    private OffScreenUIConfig offScreenConfig = null!;
    private ChatroomCameraController? cameraController;
    private bool targetIsWithinBounds;
    private bool isVisible;

    [NotAuthored]
    protected Button Btn { get; private set; } = null!;

    public void Setup(Transform newTarget, OffScreenUIConfig config, Camera camera)
    {
        target = newTarget;
        offScreenConfig = config;
        mainCamera = camera;
        Follow();
        ShowOrHide();
        Enabled = true;
    }

    public void SetCameraController(ChatroomCameraController? controller) => cameraController = controller;

    protected override void OnAwake()
    {
        base.OnAwake();
        SceneObject.AddComponent<EmptyGraphic>();
        Btn = SceneObject.AddComponent<Button>();
        Btn.Clicked.Add(OnClick);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (Follow() && isVisible == targetIsWithinBounds)
            ShowOrHide();
    }

    /// <summary>Can be overridden for effects. The mark appears without this, because it is moved into view.</summary>
    protected virtual void DoShow()
    {
    }

    protected virtual void DoHide() => RectTransform.AnchoredPosition = FarAway;

    /// <summary>Puts the mark on the line from the middle of the screen to the destination, as far out as the edges allow.</summary>
    protected virtual void PlaceIndicatorWithinBounds(Vector2 destination)
    {
        var config = offScreenConfig;
        var reach = (((RectTransform)Transform.Parent!).Size - RectTransform.Size) / 2f - new Vector2(0f, App.Screen.Height > App.Screen.Width ? config.UprightPadding : 0f);
        var (min, max) = (new Vector2(config.PaddingLeft, config.PaddingBottom) - reach, reach - new Vector2(config.PaddingRight, config.PaddingTop));
        var sideways = ShareWithin(destination.X, min.X, max.X);
        targetIsWithinBounds &= sideways == 1f;
        RectTransform.AnchoredPosition = destination * Math.Min(sideways, ShareWithin(destination.Y, min.Y, max.Y));
    }

    private static float ShareWithin(float value, float min, float max) => value == 0f ? 1f : value < min ? min / value : value > max ? max / value : 1f;

    /// <summary>Updates the mark's position. Gives false if there is no target.</summary>
    private bool Follow()
    {
        if (!target.IsAlive() || !mainCamera.IsAlive() || Transform.Parent is not RectTransform parent)
            return false;

        var seen = mainCamera.WorldToViewport(target.Position + offScreenConfig.TargetOffset);
        targetIsWithinBounds = seen is { X: >= 0f and <= 1f, Y: >= 0f and <= 1f };
        if (!targetIsWithinBounds || offScreenConfig.FollowWhenTargetIsOnScreen)
            PlaceIndicatorWithinBounds((new Vector2(seen.X, seen.Y) - new Vector2(0.5f)) * parent.Size);
        return true;
    }

    private void ShowOrHide()
    {
        isVisible = !targetIsWithinBounds;
        if (isVisible)
            DoShow();
        else
            DoHide();
    }

    private void OnClick()
    {
        if (target.IsAlive())
            cameraController.OrNull()?.OnFocusEvent?.Invoke(target);
        EventBus.Instance.Publish(new OffScreenIndicatorEvent(OffScreenIndicatorEventType.Clicked, target));
    }
}
