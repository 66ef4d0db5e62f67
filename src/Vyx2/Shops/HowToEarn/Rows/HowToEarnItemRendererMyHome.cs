using Vyx2.Hud;

namespace Vyx2.Shops;

/// <summary>The row about the player's home. It has a button only if the player's level is high enough to own a home.</summary>
public sealed class HowToEarnItemRendererMyHome : HowToEarnItemRenderer
{
    protected override bool HasButton => ServiceLocator.GetInstance<ILevelGatingController>().ConditionsMet(LevelGatedFeature.MyHome);
}
