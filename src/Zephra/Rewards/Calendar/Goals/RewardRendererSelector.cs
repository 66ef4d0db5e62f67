/*
 * Chooses from a goal's reward the child that draws it, currency before item, and raises Done when
 * drawing is over or no child fits. RenderReward keeps the choice in Renderer, which blocks
 * further calls until DisposeView clears it.
 */
namespace Zephra.Rewards;

/// <summary>Picks the child component that can draw a goal's reward. Draws only once, until <see cref="DisposeView"/> is called.</summary>
public class RewardRendererSelector : Component
{
    public event Action? Done;

    [NotAuthored]
    public RewardRenderer? Renderer { get; private set; }

    public virtual void RenderReward(GoalViewModel model)
    {
        if (Renderer is not null)
            return;

        Renderer = SelectRenderer(model);
        RenderRewardInner(model);
    }

    public void DisposeView()
    {
        if (Renderer.IsAlive())
        {
            Renderer.RenderingDone = null;
            Renderer.SceneObject.SetActive(false);
        }

        Renderer?.Dispose();
        Renderer = null;
    }

    protected virtual RewardRenderer? SelectRenderer(GoalViewModel model) => model switch
    {
        { CurrencyReward: not null } => this.GetInChildren<SimpleCurrencyRewardRenderer>(includeInactive: true),
        { ItemReward: not null } => this.GetInChildren<SimpleItemRewardRenderer>(includeInactive: true),
        _ => null,
    };

    protected virtual void RenderRewardInner(GoalViewModel model)
    {
        if (Renderer is null)
        {
            Log.Info("RewardRenderer is null.");
            Done?.Invoke();
            return;
        }

        Renderer.SceneObject.SetActive(true);
        // Hands over the handlers that Done has at this moment; one added later is not called for
        // this drawing. It is set before RenderModel because a renderer may finish within that
        // call, as SimpleCurrencyRewardRenderer does.
        Renderer.RenderingDone = Done;
        Renderer.RenderModel(model);
    }
}
