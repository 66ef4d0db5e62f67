using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>Furniture in groups of three, with exactly one chosen piece in each. Pieces are told apart as objects, not by their ids.</summary>
public sealed class FurnitureGroups
{
    private const int GroupSize = 3;

    private readonly VYXItemRelation[][] groups;

    /// <summary>Chooses the first piece of each group.</summary>
    public FurnitureGroups(IEnumerable<VYXItemRelation> furniture)
    {
        groups = [.. furniture.Chunk(GroupSize)];
        foreach (var group in groups)
            Choose(group[0]);
    }

    public IEnumerable<VYXItemRelation> Chosen => groups.SelectMany(group => group.Where(piece => piece.IsUsed).Take(1));

    /// <summary>Whether there are groups, and each has one of these pieces.</summary>
    public bool HaveOneEachOf(IReadOnlyCollection<VYXItemRelation> pieces) => groups.Length > 0 && groups.All(group => group.Any(pieces.Contains));

    /// <summary>Chooses a piece instead of the others in its group. Returns false if it belongs to no group.</summary>
    public bool Choose(VYXItemRelation piece)
    {
        if (groups.FirstOrDefault(group => group.Contains(piece, ReferenceEqualityComparer.Instance)) is not { } own)
            return false;

        foreach (var other in own)
            other.IsUsed = ReferenceEquals(other, piece);
        return true;
    }
}
