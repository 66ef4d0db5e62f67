using Zephra.Rewards;
using Zephra.Shops;

namespace Vyx2.Rewards;

/// <summary>Claims what a popup shows. The popup does not wait: a failure is told to the player afterwards.</summary>
public interface ICollectsHandler
{
    void ClaimProgressionCollects(string collectsType);

    /// <param name="collectsType">Why the player gets the item.</param>
    /// <param name="itemCollect">What waits.</param>
    /// <param name="itemRelation">The item in the colours that he has chosen.</param>
    void ClaimItemCollects(string collectsType, IItemCollect itemCollect, IItemRelation? itemRelation);
}
