/*
 * Builds skeleton files from drawings by sorting their groups into the figure's slots. Body and
 * AddOn both go through Layers, which fills a LayerSheet with one slot per colour role. Body then
 * adds the figure's bones and slots, while AddOn leaves them out. InColours later recolours a
 * finished file by the slot names that the sheet gave.
 */
using Engine.Skeletons;

namespace ContentPacker.Avatars;

/// <summary>Makes skeletons and add-ons from drawings that lie on the figure.</summary>
internal static class FigureDrawings
{
    public static SkeletonFile Body(Drawing drawing)
    {
        var file = Layers(drawing).ToFile(Figure.SkinNames);
        return file with { Height = Figure.Ground, Layers = Figure.Layers, Bones = Figure.Bones, Slots = [.. Figure.Slots, .. file.Slots], SlotGroups = Figure.Groups };
    }

    public static SkeletonFile AddOn(Drawing drawing)
    {
        var file = Layers(drawing).ToFile("default");
        // Keeps only the groups that a slot of this drawing belongs to.
        return file with { SlotGroups = [.. Figure.Groups.Where(group => file.Slots.Any(slot => slot.Group == group.Name))] };
    }

    /// <summary>Copies a packed drawing with other colours; the pictures stay the same.</summary>
    public static SkeletonFile InColours(this SkeletonFile file, IReadOnlyList<string> colours) => file with
    {
        Skins = [.. file.Skins.Select(skin => skin with { Attachments = [.. skin.Attachments.Select(attachment => Recolour(attachment, colours))] })],
    };

    /// <summary>
    /// The last digit of the slot's name picks the colour: "_col3" gives index 2, the third one.
    /// Names ending in "_skincol1" or "_nocol" do not match and keep their colour. The list needs a
    /// colour for each role in use.
    /// </summary>
    private static AttachmentData Recolour(AttachmentData attachment, IReadOnlyList<string> colours) =>
        attachment.Slot[..^1].EndsWith("_col", StringComparison.Ordinal) ? attachment with { Color = colours[attachment.Slot[^1] - '1'] } : attachment;

    private static LayerSheet Layers(Drawing drawing)
    {
        var placed = PlacedGroup.OnFigure(drawing).ToLookup(group => group.Slot);
        var sheet = new LayerSheet([.. ColourRole.OfBody, .. drawing.Roles]);
        // Slots that share a drawn slot each get its groups, and the sheet cuts them to the height
        // of each slot's shape.
        foreach (var slot in Figure.Slots.Where(slot => placed.Contains(Figure.DrawnSlotOf(slot))))
        {
            var density = Figure.IsOnHead(slot.Bone) ? LayerSheet.HeadDensity : LayerSheet.BodyDensity;
            sheet.Add(slot, $"{drawing.Layer}.{slot.Name}", drawing.Layer, [.. placed[Figure.DrawnSlotOf(slot)]], Figure.StatesOf(slot.Group), density);
        }

        return sheet;
    }
}
