/*
 * Draws a goal by binding its reward, status, selection and special mark to handlers that update
 * texts, decoration, overlay, button and scale. Selected goals grow when Expand is called, special
 * ones grow at once, and claimed ones shrink back. At most one scale animation is kept in a shared
 * field, and each new scaling stops the one before it. Reset and removal release the reward's
 * view. Subclasses can override the single visual steps.
 */
using System.Globalization;
using System.Numerics;
using Engine.Tweens;
using Engine.UI;
using Zephra.Assets;
using Zephra.UI;
using static Zephra.Rewards.LoginCalendarGoalState;

namespace Zephra.Rewards;

/// <summary>One goal in the calendar's row: its days, its state and its reward.</summary>
public class GoalRenderer : ZephraItemRenderer<GoalViewModel>
{
    /// <summary>
    /// Also the length of the pause after the squash, and taken off the wait before it.
    /// </summary>
    private const float SquashSeconds = 0.1f;
    private const float SquashScale = 0.9f;
    private const float ShrinkSeconds = 0.2f;

    /// <summary>
    /// Stopping it jumps to its target scale, so it has to be stopped before a new scale is read or
    /// set.
    /// </summary>
    private Tween? scaling;
    /// <summary>
    /// Null until the first SetModel with a model; the handlers and WidthAtRest rely on it.
    /// </summary>
    private GoalViewModel goal = null!;

    /// <summary>The cell's width after the running animation has ended.</summary>
    public float WidthAtRest => RectTransform.Width * ((goal.Selected || goal.IsSpecialReward) && goal.Status != Claimed ? ExpandAnimEndScale.X : 1f);

    [Authored]
    private RewardRendererSelector RewardSelector { get; set; } = null!;

    [Authored]
    private SceneObject UnclaimableOverlay { get; set; } = null!;

    [Authored]
    private TemplateLocalize DaysDefaultText { get; set; } = null!;

    [Authored]
    private TemplateLocalize DaysClaimText { get; set; } = null!;

    [Authored]
    private TemplateLocalize DaysNextSpecialText { get; set; } = null!;

    [Authored]
    private TemplateLocalize DaysClaimedText { get; set; } = null!;

    [Authored]
    private TemplateLocalize DaysUnclaimableText { get; set; } = null!;

    [Authored]
    private Button RendererButton { get; set; } = null!;

    [Authored]
    private Ease ExpandAnimPreset { get; set; }

    /// <summary>
    /// Covers only the final growth, not the wait and squash before it.
    /// </summary>
    [Authored]
    private float ExpandAnimDuration { get; set; }

    /// <summary>
    /// The default leaves the cell at normal size.
    /// </summary>
    [Authored]
    private Vector3 ExpandAnimEndScale { get; set; } = Vector3.One;

    /// <summary>
    /// This and the next two indicators are optional; a template may leave them out.
    /// </summary>
    [Authored]
    private SceneObject? ClaimedIndicator { get; set; }

    [Authored]
    private SceneObject? ClaimableNextIndicator { get; set; }

    [Authored]
    private SceneObject? Spinner { get; set; }

    [Authored]
    private string DaysLocalKey { get; set; } = "ZEP_LOGIN_CAL_LOGIN_NUM_DAYS{0}";

    [Authored]
    private string DayLocalKey { get; set; } = "ZEP_LOGIN_CAL_LOGIN_ONE_DAY";

    public override void SetModel(GoalViewModel? model)
    {
        if (model is null)
        {
            Reset();
            return;
        }

        base.SetModel(model);
        // Set before the bindings, since their handlers read this field and not the model passed
        // in.
        goal = model;
        Bind(nameof(goal.ItemReward)).To(RenderReward);
        Bind(nameof(goal.Status)).To(OnStatusChanged);
        Bind(nameof(goal.Selected)).To(OnSelectedChanged);
        Bind(nameof(goal.IsSpecialReward)).To(OnSpecialRewardChanged);
    }

    /// <summary>
    /// Grows a selected goal that is still unclaimed and ignores others, so it may be called on any
    /// cell that has a model.
    /// </summary>
    public void Expand(float delay)
    {
        if (goal.Status != Claimed && goal.Selected)
            ScaleUpWithEase(delay);
    }

    /// <summary>
    /// Gives the target of the growth, not the current scale.
    /// </summary>
    public Vector3 GetExpandedScale() => ExpandAnimEndScale;

    public override void Reset()
    {
        ShowOnly(DaysDefaultText);
        UnclaimableOverlay.SetActive(false);
        RendererButton.IsInteractable = true;
        ReleaseReward();
        ClaimedIndicator?.SetActive(false);
        ClaimableNextIndicator?.SetActive(false);
        Spinner?.SetActive(false);
        base.Reset();
    }

    /// <summary>
    /// Reads the goal at the click, so the handler is added once and still fits a reused cell.
    /// </summary>
    protected override void OnCreated() => RendererButton.Clicked.Add(() => OnClicked(new ItemRendererEventArgs(goal.GoalId, "")));

    protected override void OnRemoved()
    {
        scaling?.Kill();
        ReleaseReward();
        base.OnRemoved();
    }

    protected virtual void ToggleTexts()
    {
        // The order matters: a completed goal that is special or selected must match before the
        // plain completed case. A special goal that is claimed or unclaimable falls through to the
        // text for that status, and a selected but incomplete one gets the default.
        var text = goal switch
        {
            { IsSpecialReward: true, Status: Incomplete or Completed } or { Selected: true, Status: Completed } => DaysNextSpecialText,
            { Status: Completed } => DaysClaimText,
            { Status: Claimed } => DaysClaimedText,
            { Status: Unclaimable } => DaysUnclaimableText,
            _ => DaysDefaultText,
        };
        // Day 1 has its own key for the singular; any other number is put into the plural key.
        text.SetKeyAndFormat(goal.TargetValue == 1 ? DayLocalKey : DaysLocalKey, goal.TargetValue.ToString(CultureInfo.InvariantCulture));
        ShowOnly(text);
    }

    protected virtual void ToggleDecoration()
    {
        ClaimedIndicator?.SetActive(goal.Status == Claimed);
        ClaimableNextIndicator?.SetActive(goal.Status == Completed);
    }

    protected virtual void OnSpecialRewardChanged()
    {
        ToggleTexts();
        // Grows without animation, so the special goal is large from the start.
        if (goal.IsSpecialReward && goal.Status != Claimed)
            ScaleUp(ExpandAnimEndScale);
    }

    protected virtual void OnSelectedChanged()
    {
        ToggleTexts();
        // Only shrinking happens here. Growth waits for Expand, which knows the delay, and a
        // special goal keeps its size when deselected.
        if (!goal.Selected && !goal.IsSpecialReward)
            ScaleToNormal();
    }

    /// <summary>
    /// Covers claimed goals as well as unclaimable ones.
    /// </summary>
    protected virtual void ToggleOverlay() => UnclaimableOverlay.SetActive(goal.Status is Claimed or Unclaimable);

    /// <summary>
    /// Incomplete and unclaimable goals stay clickable, since GoalViewModel.CanClaim answers those
    /// states with a preview.
    /// </summary>
    protected virtual void ToggleRendererButton() => RendererButton.IsInteractable = goal.Status != Claimed;

    /// <summary>Enlarges the cell. A goal further right waits longer, since the row needs longer to scroll there.</summary>
    protected virtual void ScaleUpWithEase(float delay)
    {
        scaling?.Kill();
        // The wait includes the squash. With a delay of 1 second, a goal at position 0.25 counts
        // as 0.5, so it waits 0.4, shrinks to 0.9 of its size by 0.5, rests until 0.6 and then
        // grows. The last goal starts to shrink at 0.9.
        var steps = new Sequence()
            .AppendInterval(Math.Clamp(goal.PositionIndicator, 0.5f, 1f) * delay - SquashSeconds)
            .Append(Transform.TweenScale(Transform.LocalScale * SquashScale, SquashSeconds))
            .AppendInterval(SquashSeconds)
            .Append(Transform.TweenScale(ExpandAnimEndScale, ExpandAnimDuration).SetEase(ExpandAnimPreset))
            .OnUpdate(() => OnResized(new ItemRendererEventArgs(goal.GoalId, "")));
        Scale(steps, ExpandAnimEndScale);
    }

    protected virtual void ScaleUp(Vector3 scale)
    {
        // Stopping sets the old target scale, so doing it after SetScale would undo the new one.
        scaling?.Kill();
        SetScale(scale);
    }

    protected virtual void ScaleToNormal()
    {
        scaling?.Kill();
        Scale(Transform.TweenScale(Vector3.One, ShrinkSeconds), Vector3.One);
    }

    private void OnStatusChanged()
    {
        ToggleTexts();
        ToggleDecoration();
        ToggleOverlay();
        ToggleRendererButton();
        // Matches WidthAtRest, which counts a claimed goal at normal width even if it is selected
        // or special.
        if (goal.Status == Claimed)
            ScaleToNormal();
    }

    private void ShowOnly(TemplateLocalize shown)
    {
        // A text added to the cell must join this list, or it will not be hidden when another is
        // shown.
        foreach (var text in (TemplateLocalize[])[DaysDefaultText, DaysClaimText, DaysNextSpecialText, DaysClaimedText, DaysUnclaimableText])
            text.SceneObject.SetActive(text == shown);
    }

    /// <summary>Starts an animation that sets the target scale even if it is stopped early.</summary>
    private void Scale(Tween tween, Vector3 target) =>
        scaling = tween.SetTarget(Transform).OnUpdate(() => App.Layout.MarkForRebuild(RectTransform)).OnKill(() => SetScale(target));

    private void SetScale(Vector3 scale)
    {
        // Stopping the animation during removal also ends here, when the object may already be
        // gone.
        if (!this.IsAlive())
            return;
        Transform.LocalScale = scale;
        App.Layout.MarkForRebuild(RectTransform);
    }

    private void RenderReward()
    {
        // A reward that is already shown stays; ReleaseReward has to come first to show another.
        if (RewardSelector.Renderer is not null)
            return;

        Spinner?.SetActive(true);
        // Subscribes before rendering, so that a reward finishing within the call still hides the
        // spinner.
        RewardSelector.Done += RewardRendererDone;
        RewardSelector.RenderReward(goal);
    }

    private void RewardRendererDone() => Spinner?.SetActive(false);

    private void ReleaseReward()
    {
        RewardSelector.DisposeView();
        // Without this, a reused cell would call the handler once more for each reward it has
        // shown.
        RewardSelector.Done -= RewardRendererDone;
    }
}
