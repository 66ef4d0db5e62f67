using System.Numerics;
using Engine.Tweens;
using Engine.UI;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>Scrolls the activity bar if it is too short for all players: by arrow buttons, the mouse wheel or dragging.</summary>
public sealed class ActivityBarScroller : Component
{
    private const float SlideSeconds = 0.25f;

    /// <summary>The arrows appear only if more than this is hidden; less is only the margin beside a player.</summary>
    private const float Slack = 8f;

    private RectTransform row = null!;
    private ScrollView scroll = null!;
    private ButtonUI back = null!;
    private ButtonUI on = null!;
    private Tween? slide;
    private float usualSize;

    private float Overhang => MathF.Max(0f, row.Width - RectTransform.Width);

    /// <summary>The width of a player without a bubble, which widens his place while it is open.</summary>
    private float PlayerWidth => row.Children.Min(static player => ((RectTransform)player).Width);

    private float Offset => -row.AnchoredPosition.X;

    /// <param name="row">The row of players. It is anchored to the left edge of its parent, which shows only a part of it.</param>
    /// <param name="back">The arrow that scrolls towards the start.</param>
    /// <param name="on">The arrow that scrolls towards the end.</param>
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
        scroller.usualSize = scroller.RectTransform.SizeDelta.X;
        back.Clicked += () => scroller.TurnPage(-1);
        on.Clicked += () => scroller.TurnPage(1);
        return scroller;
    }

    /// <summary>Scrolls to the start, where new activities appear, unless the player is dragging the row or has a menu open.</summary>
    public void ShowStart()
    {
        if (Offset > 0f && !scroll.IsDragged && !ActivityBarSubMenuPresenter.IsOpen)
            SlideTo(0f);
    }

    protected override void OnLateFrame()
    {
        MakeRoomForArrows();
        // An open menu moves with its player, so scrolling could pull it off the screen.
        scroll.Enabled = !ActivityBarSubMenuPresenter.IsOpen;
        back.Visible = Offset > Slack;
        on.Visible = Offset < Overhang - Slack;
    }

    /// <summary>
    /// Narrows the visible part of the row when arrows are needed, because they would otherwise cover the players at its ends. It then shows
    /// as many players as fit, and no strip of the next one.
    /// </summary>
    private void MakeRoomForArrows()
    {
        var size = RectTransform.SizeDelta;
        var usualWidth = RectTransform.Width - size.X + usualSize;
        var isNeeded = row.ChildCount > 0 && row.Width > usualWidth + Slack;
        var width = isNeeded ? WholePlayers(usualWidth - 2f * on.RectTransform.Width + Slack) : usualWidth;
        RectTransform.SizeDelta = size with { X = usualSize + width - usualWidth };
    }

    private float WholePlayers(float width) => MathF.Max(1f, MathF.Floor(width / PlayerWidth)) * PlayerWidth;

    private void TurnPage(int direction)
    {
        var player = MathF.Round((Offset + direction * RectTransform.Width) / PlayerWidth);
        SlideTo(Math.Clamp(player * PlayerWidth, 0f, Overhang));
    }

    private void SlideTo(float offset)
    {
        scroll.Stop();
        slide?.Kill();
        slide = row.TweenAnchoredX(-offset, SlideSeconds);
    }
}
