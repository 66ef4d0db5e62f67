namespace Zephra.Rewards;

/// <summary>Draws one kind of reward of a goal.</summary>
public abstract class RewardRenderer : Component
{
    [NotAuthored]
    public Action? RenderingDone { get; set; }

    public abstract void RenderModel(GoalViewModel model);

    /// <summary>Releases the assets that were loaded for the reward.</summary>
    public virtual void Dispose()
    {
    }
}
