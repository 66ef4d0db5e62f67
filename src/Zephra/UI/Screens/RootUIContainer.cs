using System.Numerics;
using Engine.Tweens;

namespace Zephra.UI;

/// <summary>Holds the UI layers inside the safe area, and lifts them if an on-screen keyboard would cover the field in use.</summary>
public sealed class RootUIContainer : Component
{
    private const float KeyboardMargin = 10f;
    private const float LiftSpeed = 3000f;
    private const float ReturnSeconds = 0.3f;

    private static readonly StaticState<RectTransform?> Field = new(() => null);

    private Tween? tweener;
    private Rect safeArea;
    private Vector2 screenSize;
    private bool containerHasMoved;

    /// <summary>The input field that the player is typing into.</summary>
    public static RectTransform? ActiveInputField
    {
        get => Field.Value.OrNull();
        set => Field.Value = value;
    }

    /// <summary>Sets the width to the safe area. The vertical position is kept, because the container may be moving down at the time.</summary>
    public void FitToSafeArea()
    {
        (safeArea, screenSize) = (App.Screen.SafeArea, App.Screen.Size);
        var height = RectTransform.AnchoredPosition.Y;
        RectTransform.FitToParent();
        RectTransform.AnchorMin = new Vector2(safeArea.XMin / screenSize.X, 0f);
        RectTransform.AnchorMax = new Vector2(safeArea.XMax / screenSize.X, 1f);
        RectTransform.AnchoredPosition = new Vector2(0f, height);
    }

    public void Reset()
    {
        tweener?.Complete();
        containerHasMoved = false;
        if (RectTransform.AnchoredPosition.Y != 0f)
            tweener = RectTransform.TweenAnchoredY(0f, ReturnSeconds).SetEase(Ease.OutExpo);
    }

    protected override void OnEnabled() => Managers.DeviceStateManager.OnOrientationChanged += OnOrientationChanged;

    protected override void OnDisabled() => Managers.DeviceStateManager.OnOrientationChanged -= OnOrientationChanged;

    protected override void OnFrame()
    {
        if (safeArea != App.Screen.SafeArea || screenSize != App.Screen.Size)
            FitToSafeArea();

        if (KeyboardManager.Visible)
        {
            FitToKeyboard();
        }
        else if (containerHasMoved)
        {
            Reset();
            FitToSafeArea();
        }
    }

    private void OnOrientationChanged(ScreenOrientation orientation) => containerHasMoved = true;

    private void FitToKeyboard()
    {
        tweener?.Kill();
        containerHasMoved = true;
        var missing = KeyboardManager.GetHeight() - GetActiveInputFieldHeight() + KeyboardMargin;
        if (MathF.Abs(missing) <= 1f)
            return;

        var fastest = LiftSpeed * App.Clock.DeltaTime;
        var units = Math.Clamp(missing, -fastest, fastest) / Managers.UIManager.RootCanvas!.ScaleFactor;
        var position = RectTransform.AnchoredPosition;
        RectTransform.AnchoredPosition = position with { Y = MathF.Max(0f, position.Y + units) };
    }

    /// <summary>Pixels between the lower edge of the screen and the lower edge of the selected object.</summary>
    private static float GetActiveInputFieldHeight()
    {
        if (App.Events.Selected?.Transform is not RectTransform selected)
            return App.Screen.Height;

        return App.Screen.Height - selected.GetScreenRect(Managers.UIManager.Camera).YMax;
    }
}
