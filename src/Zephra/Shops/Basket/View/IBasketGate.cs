namespace Zephra.Shops;

/// <summary>The game's own rules for what a player may buy.</summary>
public interface IBasketGate
{
    /// <summary>Where he may not, the gate has told him why.</summary>
    bool Pass(IReadOnlyList<IItemRelation> items);
}
