using System.Numerics;
using Engine.Drawing;
using Engine.Tweens;
using Vyx2.UI;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>A button beside the selection frame. It pops in and out, and slides when it changes its place.</summary>
public abstract class UGCSelectionHandle : ZephraBehaviour
{
    private bool isActive;
    private bool forcedToAlwaysBeInactive;
    private Tween? tween;
    private int amountOfNeighborButtons;
    private Vector3 targetPosition;
    private Vector3? slideStart;
    private double startTime;
    private bool updatePositionImmediately = true;
    private bool placedOnTop;
    private Vector3 oldTargetElementPosition;

    /// <summary>The part of the button that grows and shrinks.</summary>
    public Transform ChildButton { get; set; } = null!;

    public RectTransform GraphicsPlaceholder { get; set; } = null!;

    /// <summary>The camera of the selection frame.</summary>
    [NotAuthored]
    public Camera Camera { get; set; } = null!;

    /// <summary>The ids of this button's pictures, in the screen that contains the pictures of all buttons.</summary>
    protected internal abstract IReadOnlyList<string> GraphicsIds { get; }

    protected ButtonUI? BtnGraphics { get; private set; }

    public virtual void OnGraphicsLoaded(IReadOnlyList<ButtonUI> graphics)
    {
        BtnGraphics = graphics[0];
        UIUtility.ReplacePlaceholder(BtnGraphics.GetRectTransform(), GraphicsPlaceholder);
        BtnGraphics.Transform.LocalPosition = Vector3.Zero;
        BtnGraphics.Clicked += OnClicked;
    }

    public virtual void OnClicked()
    {
    }

    public virtual void OnNewTargetSet(UGCElement? selectedElement)
    {
        updatePositionImmediately = true;
        tween?.Kill();
        isActive = false;
        ChildButton.LocalScale = Vector3.Zero;
    }

    public virtual bool ShouldBeActive(UGCSelection selection) => true;

    public void SetActive(bool active)
    {
        if (active == isActive)
            return;

        isActive = active;
        BeginScalingTween();
    }

    /// <summary>Hides the button whatever is selected, until this is called with false.</summary>
    public void ForceToAlwaysBeInactive(bool forced)
    {
        forcedToAlwaysBeInactive = forced;
        BeginScalingTween();
    }

    /// <param name="position">The position in the world.</param>
    /// <param name="amountOfNeighborButtons">Number of buttons in the row.</param>
    /// <param name="placeOnTop">Whether the row stands above or to the right of the frame.</param>
    /// <param name="targetElementPosition">The element's position; a button that is sliding moves along with it.</param>
    public void SetTargetPosition(Vector3 position, int amountOfNeighborButtons, bool placeOnTop, Vector3 targetElementPosition)
    {
        if (updatePositionImmediately)
        {
            Transform.Position = position;
            oldTargetElementPosition = targetElementPosition;
            updatePositionImmediately = false;
            slideStart = null;
        }
        else if (amountOfNeighborButtons != this.amountOfNeighborButtons || placeOnTop != placedOnTop)
        {
            (slideStart, startTime) = (Transform.Position, App.Clock.Time);
        }

        targetPosition = position;
        if (slideStart is not null)
            slideStart += targetElementPosition - oldTargetElementPosition;
        oldTargetElementPosition = targetElementPosition;
        this.amountOfNeighborButtons = amountOfNeighborButtons;
        placedOnTop = placeOnTop;
        Place();
    }

    /// <summary>Returns null if no movie is being edited.</summary>
    protected static MovieEditMode? EditModeOf(UGCElement element) => (UGCElementsEditor.EditorInstance as MovieEditor)?.GetMode(element);

    /// <summary>Whether the element is shown as at the end of a movie's clip, where it can be moved but its animations cannot be changed.</summary>
    protected static bool IsAtEndOfClip(UGCElement element) => EditModeOf(element) == MovieEditMode.EditClipEnd;

    protected virtual void OnPlaced()
    {
    }

    protected override void OnEnabled() => updatePositionImmediately = true;

    protected override void OnUpdate()
    {
        if (slideStart is not null)
            Place();
    }

    protected override void OnDestroyed()
    {
        tween?.Kill();
        BtnGraphics.OrNull()?.Clicked -= OnClicked;
    }

    private void Place()
    {
        var passed = (float)(App.Clock.Time - startTime) / UGCSelectionConfig.Instance.ButtonSwitchSideDuration;
        Transform.Position = slideStart is { } start ? Vector3.Lerp(start, targetPosition, Maths.Clamp01(passed)) : targetPosition;
        if (passed >= 1f)
            slideStart = null;
        OnPlaced();
    }

    private void BeginScalingTween()
    {
        var config = UGCSelectionConfig.Instance;
        tween?.Kill();
        if (isActive && !forcedToAlwaysBeInactive)
        {
            SceneObject.SetActive(true);
            ChildButton.LocalScale = Vector3.Zero;
            tween = ChildButton.TweenScale(1f, config.ButtonAppearTweenDuration).SetEase(Ease.InSine);
            return;
        }

        tween = ChildButton.TweenScale(0f, config.ButtonDisappearTweenDuration).SetEase(Ease.OutSine).OnComplete(() => SceneObject.SetActive(false));
    }
}
