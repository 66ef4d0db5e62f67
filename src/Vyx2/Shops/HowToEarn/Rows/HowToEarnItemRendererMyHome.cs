using Zephra.Rewards;

namespace Vyx2.Shops;

/// <summary>The row about the player's home. It has a button only if the player's level is high enough to own a home.</summary>
public sealed class HowToEarnItemRendererMyHome : HowToEarnItemRenderer
{
    private const int LastLevelWithoutHome = 3;

    protected override bool HasButton => DataModels.Get<Experience>().ExperienceData?.Level > LastLevelWithoutHome;
}
