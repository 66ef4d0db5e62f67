namespace Zephra.Shops;

/// <summary>The game's own rules for what a player is allowed to buy.</summary>
public interface IBasketGate
{
    /// <summary>Whether the player may buy the items. If not, the gate itself tells him why.</summary>
    bool Pass(IReadOnlyList<IItemRelation> items);
}
