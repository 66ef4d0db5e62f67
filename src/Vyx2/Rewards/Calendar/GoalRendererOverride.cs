using Zephra.Rewards;

namespace Vyx2.Rewards;

/// <summary>Keeps showing its present goal if it is given null.</summary>
public sealed class GoalRendererOverride : GoalRenderer
{
    public override void SetModel(GoalViewModel? model)
    {
        if (model is not null)
            base.SetModel(model);
    }
}
