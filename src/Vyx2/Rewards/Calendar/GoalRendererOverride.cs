using Zephra.Rewards;

namespace Vyx2.Rewards;

/// <summary>Goes on showing its goal when it is given none.</summary>
public sealed class GoalRendererOverride : GoalRenderer
{
    public override void SetModel(GoalViewModel? model)
    {
        if (model is not null)
            base.SetModel(model);
    }
}
