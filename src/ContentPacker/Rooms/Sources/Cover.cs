namespace ContentPacker.Rooms;

/// <summary>
/// Something that lies on a drawing while one of the town's switches is on, such as snow in winter. Both are packed as one picture, which is as
/// quick to draw as the bare drawing.
/// </summary>
/// <param name="Switch">Name of the switch.</param>
/// <param name="Layers">The drawings that lie on top, the lowest first.</param>
internal sealed record Cover(string Switch, List<RoomDrawing> Layers)
{
    /// <summary>Whether the cover replaces the drawing completely.</summary>
    public bool HidesAll => Layers.Exists(layer => layer.HidesWhatIsBelow);

    /// <summary>
    /// Whether an element of the drawing looks different under the cover. Null stands for all elements without a picture of their own.
    /// </summary>
    public bool Changes(string? id) => id is null || Layers.Exists(layer => layer.Has(id));
}
