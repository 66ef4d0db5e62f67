using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>Furniture in groups of three, of which exactly one is chosen. It knows the pieces as objects, not by their ids.</summary>
public sealed class FurnitureGroups
{
    private const int GroupSize = 3;

    private readonly VYXItemRelation[][] groups;

    /// <summary>The first piece of each group begins as the chosen one.</summary>
    public FurnitureGroups(IEnumerable<VYXItemRelation> furniture)
    {
        groups = [.. furniture.Chunk(GroupSize)];
        foreach (var group in groups)
            Choose(group[0]);
    }

    public IEnumerable<VYXItemRelation> Chosen => groups.SelectMany(group => group.Where(piece => piece.IsUsed).Take(1));

    /// <summary>False for a piece of no group.</summary>
    public bool Choose(VYXItemRelation piece)
    {
        if (groups.FirstOrDefault(group => group.Contains(piece, ReferenceEqualityComparer.Instance)) is not { } own)
            return false;

        foreach (var other in own)
            other.IsUsed = ReferenceEquals(other, piece);
        return true;
    }
}
