using Zephra.Rewards;

namespace Vyx2.Shops;

/// <summary>Leads only those to their home who are far enough to have one.</summary>
public sealed class HowToEarnItemRendererMyHome : HowToEarnItemRenderer
{
    private const int LastLevelWithoutHome = 3;

    protected override bool HasButton => DataModels.Get<Experience>().ExperienceData?.Level > LastLevelWithoutHome;
}
