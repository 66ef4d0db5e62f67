namespace ContentPacker.Rooms;

/// <summary>What lies on a drawing while a switch of the town is on, as snow does in winter. Both become one picture, which is as quick to draw as the bare one.</summary>
/// <param name="Switch">Its name.</param>
/// <param name="Layers">The lowest first.</param>
internal sealed record Cover(string Switch, List<RoomDrawing> Layers)
{
    /// <summary>Whether nothing is left of the drawing itself.</summary>
    public bool HidesAll => Layers.Exists(layer => layer.HidesWhatIsBelow);

    /// <summary>Whether an element of the drawing looks different under it; null stands for all that has no picture of its own.</summary>
    public bool Changes(string? id) => id is null || Layers.Exists(layer => layer.Has(id));
}
