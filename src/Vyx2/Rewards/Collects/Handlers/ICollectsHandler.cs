using Zephra.Rewards;
using Zephra.Shops;

namespace Vyx2.Rewards;

/// <summary>
/// Claims the rewards that a popup shows. The popup does not wait for the answer; if the claim fails, the player is told afterwards.
/// </summary>
public interface ICollectsHandler
{
    void ClaimProgressionCollects(string collectsType);

    /// <param name="collectsType">The reason for the reward.</param>
    /// <param name="itemCollect">The waiting item.</param>
    /// <param name="itemRelation">The item in the colours that the player has chosen.</param>
    void ClaimItemCollects(string collectsType, IItemCollect itemCollect, IItemRelation? itemRelation);
}
