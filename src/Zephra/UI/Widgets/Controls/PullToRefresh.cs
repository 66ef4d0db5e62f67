using System.Numerics;
using Engine.Input;
using Engine.Tweens;
using Engine.UI;

namespace Zephra.UI;

/// <summary>Lets the player ask for fresh content by pulling it down and letting go, or by pressing F5.</summary>
public sealed class PullToRefresh : Component, IDragHandler
{
    /// <summary>The content moves only this part of the pointer's way, which feels like a spring.</summary>
    private const float Give = 0.5f;
    private const float ReturnSeconds = 0.2f;

    private bool isRefreshing;

    public event Action? Pulled;

    /// <summary>The content that is pulled; its position at rest is 0.</summary>
    public RectTransform Content { get; set; } = null!;

    /// <summary>A sign that grows with the pull and stays visible until <see cref="EndRefreshing"/>.</summary>
    public RectTransform Indicator { get; set; } = null!;

    /// <summary>How far the content must have moved to be refreshed.</summary>
    public float Distance { get; set; } = 60f;

    public void EndRefreshing()
    {
        isRefreshing = false;
        ShowIndicator(0f);
    }

    public void OnDragBegan(PointerEvent e) => App.Tweens.Kill(Content);

    public void OnDrag(PointerEvent e)
    {
        if (isRefreshing || !e.IsPrimary || !ScreenPoint.TryToLocal(Transform, e.PressPosition, e.PressCamera, out var from) ||
            !ScreenPoint.TryToLocal(Transform, e.Position, e.PressCamera, out var to))
            return;

        var pull = Math.Clamp((from.Y - to.Y) * Give, 0f, Distance * 1.5f);
        Content.AnchoredPosition = new Vector2(0f, -pull);
        ShowIndicator(Math.Min(pull / Distance, 1f));
    }

    public void OnDragEnded(PointerEvent e)
    {
        if (-Content.AnchoredPosition.Y >= Distance)
            Refresh();
        else if (!isRefreshing)
            ShowIndicator(0f);
        Content.TweenAnchoredY(0f, ReturnSeconds).SetEase(Ease.OutBack);
    }

    protected override void OnCreated() => ShowIndicator(0f);

    protected override void OnFrame()
    {
        if (App.Input.WasKeyPressed(Key.F5))
            Refresh();
    }

    private void Refresh()
    {
        if (isRefreshing)
            return;

        isRefreshing = true;
        ShowIndicator(1f);
        Pulled?.Invoke();
    }

    private void ShowIndicator(float size)
    {
        Indicator.SceneObject.SetActive(size > 0f);
        Indicator.LocalScale = new Vector3(size, size, 1f);
    }
}
