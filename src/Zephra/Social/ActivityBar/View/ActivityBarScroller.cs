using System.Numerics;
using Engine.Tweens;
using Engine.UI;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>Brings the players into reach for whom the bar is too short: by arrows, the wheel or a drag.</summary>
public sealed class ActivityBarScroller : Component
{
    private const float SlideSeconds = 0.25f;

    /// <summary>Less than a window, so that whom the edge cut is seen whole after the slide.</summary>
    private const float PageShare = 0.7f;

    /// <summary>What is hidden of a player's margin is not worth an arrow.</summary>
    private const float Slack = 8f;

    private RectTransform row = null!;
    private ScrollView scroll = null!;
    private ButtonUI back = null!;
    private ButtonUI on = null!;
    private Tween? slide;
    private bool hasRoomForArrows;

    private float Overhang => MathF.Max(0f, row.Width - RectTransform.Width);

    private float Offset => -row.AnchoredPosition.X;

    /// <param name="row">As wide as its players, and held at the left edge of its parent, which is the window.</param>
    /// <param name="back">The arrow towards the start.</param>
    /// <param name="on">The arrow towards the end.</param>
    public static ActivityBarScroller Attach(RectTransform row, ButtonUI back, ButtonUI on)
    {
        var window = row.Parent!.SceneObject;
        var scroll = window.AddComponent<ScrollView>();
        scroll.Content = row;
        scroll.Vertical = false;
        scroll.Movement = ScrollMovement.Clamped;

        var scroller = window.AddComponent<ActivityBarScroller>();
        scroller.row = row;
        scroller.scroll = scroll;
        scroller.back = back;
        scroller.on = on;
        back.Clicked += () => scroller.TurnPage(-1);
        on.Clicked += () => scroller.TurnPage(1);
        return scroller;
    }

    /// <summary>News stands at the start, but takes nobody from under the player's hand.</summary>
    public void ShowStart()
    {
        if (Offset > 0f && !scroll.IsDragged && !ActivityBarSubMenuPresenter.IsOpen)
            SlideTo(0f);
    }

    protected override void OnLateFrame()
    {
        MakeRoomForArrows();
        // A menu hangs on its player, and would be pulled out of the screen with him.
        scroll.Enabled = !ActivityBarSubMenuPresenter.IsOpen;
        back.Visible = Offset > Slack;
        on.Visible = Offset < Overhang - Slack;
    }

    /// <summary>Beside the window, for they would hide the faces of those at its ends.</summary>
    private void MakeRoomForArrows()
    {
        var room = new Vector2(2f * on.RectTransform.Width, 0f);
        var isNeeded = row.Width > RectTransform.Width + Slack + (hasRoomForArrows ? room.X : 0f);
        if (isNeeded == hasRoomForArrows)
            return;

        hasRoomForArrows = isNeeded;
        RectTransform.SizeDelta += isNeeded ? -room : room;
    }

    private void TurnPage(int direction) => SlideTo(Math.Clamp(Offset + direction * RectTransform.Width * PageShare, 0f, Overhang));

    private void SlideTo(float offset)
    {
        scroll.Stop();
        slide?.Kill();
        slide = row.TweenAnchoredX(-offset, SlideSeconds);
    }
}
