using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>The element that an editor's panel shows, and the item behind it.</summary>
public sealed record EditorJokerPanelItem(UGCElement UgcElement)
{
    public VYXItemRelation? ItemRelation => UgcElement.GetModel()?.ItemRelation;

    /// <summary>Returns null for an element without an item.</summary>
    public string? GetSnapshotURL() => ItemRelation?.Snapshot;

    public IReadOnlyList<Color> GetColors() => (UgcElement as ColorableUGCElement)?.GetColors() ?? [];
}
