using Engine.Tweens;
using Engine.UI;
using Zephra.UI;

namespace Zephra.Rewards;

/// <summary>The row of goals. It scrolls to the selected goal and enlarges it.</summary>
public sealed class LoginCalendarRewardsView : ItemRendererView
{
    private const float SecondsBackToPlace = 0.5f;

    private CatalogRendererFactory? factory;
    private List<GoalViewModel> goals = [];
    private Tween? movement;
    private int lastSelectedIndex;

    [Authored]
    private SceneObject MainSpinner { get; set; } = null!;

    /// <summary>The visible part of the row.</summary>
    [Authored]
    private RectTransform Viewport { get; set; } = null!;

    public void Initialize() => factory ??= new CatalogRendererFactory(Managers.AssetManager, Container);

    public async Task InitializeRenderers(string rendererTemplateName)
    {
        // The player may have closed the calendar before this call.
        Lifetime.ThrowIfCancellationRequested();
        MainSpinner.SetActive(true);
        await factory!.LoadTemplate(rendererTemplateName);
        if (!factory.HasTemplate)
            throw new InvalidOperationException($"The template {rendererTemplateName} could not be loaded.");
    }

    public void SetupRewards(List<GoalViewModel> modelSource)
    {
        goals = modelSource;
        MakeRenderer = null;
        ModelsSource = modelSource;
        BindRenderer = SetRendererModel;
        MakeRenderer = factory!.CreateInstance;
        MainSpinner.SetActive(false);
    }

    /// <param name="rewardIndex">The index of the goal.</param>
    /// <param name="duration">Seconds to scroll from one end of the row to the other.</param>
    /// <param name="delay">Seconds before the row begins to move.</param>
    /// <param name="token">Cancels the wait for the cells' layout.</param>
    public async Task ScrollToReward(int rewardIndex, float duration, float delay, CancellationToken token)
    {
        if (rewardIndex < 0)
            return;

        await App.Loop.EndOfFrame(token);
        if (ItemRenderers[rewardIndex] is not GoalRenderer cell)
            return;

        var target = Viewport.Width / 2f - MiddleAtRest(rewardIndex);
        var seconds = rewardIndex == lastSelectedIndex ? SecondsBackToPlace : duration * Math.Abs(rewardIndex - lastSelectedIndex) / (goals.Count - 1);
        movement?.Kill();
        movement = Container.TweenAnchoredX(target, seconds).SetDelay(delay);
        cell.Expand(duration + delay);
        lastSelectedIndex = rewardIndex;
    }

    protected override void Release()
    {
        factory?.Dispose();
        base.Release();
    }

    private void SetRendererModel(IItemRenderer cell, int index)
    {
        goals[index].PositionIndicator = goals.Count > 1 ? (float)index / (goals.Count - 1) : 1f;
        ((GoalRenderer)cell).SetModel(goals[index]);
    }

    /// <summary>The middle of a goal's cell after all cells have finished growing or shrinking, which they do while the row scrolls.</summary>
    private float MiddleAtRest(int index)
    {
        var row = Container.Get<RowGroup>()!;
        var widths = ItemRenderers.Cast<GoalRenderer>().Take(index + 1).Select(static cell => cell.WidthAtRest).ToList();
        return row.Padding.Left + widths.Sum() + index * row.Spacing - widths[^1] / 2f;
    }
}
