namespace Vyx2.Shops;

/// <summary>A place in which an avatar or a creation shows an item.</summary>
/// <param name="Find">Returns the item in this place; null if it holds nothing that can be bought or owned.</param>
/// <param name="Put">Puts another copy of the same item into this place.</param>
public sealed record ShownThing(Func<CancellationToken, Task<VYXItemRelation?>> Find, Action<VYXItemRelation> Put)
{
    public ShownThing(VYXItemRelation? item, Action<VYXItemRelation> put)
        : this(_ => Task.FromResult(item), put)
    {
    }
}
