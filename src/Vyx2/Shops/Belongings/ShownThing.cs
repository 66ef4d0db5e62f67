namespace Vyx2.Shops;

/// <summary>A place in which an avatar or a work shows a thing.</summary>
/// <param name="Find">Gives what is there; null for nothing that anybody sells or owns.</param>
/// <param name="Put">Puts another copy of the same thing there.</param>
public sealed record ShownThing(Func<CancellationToken, Task<VYXItemRelation?>> Find, Action<VYXItemRelation> Put)
{
    public ShownThing(VYXItemRelation? item, Action<VYXItemRelation> put)
        : this(_ => Task.FromResult(item), put)
    {
    }
}
