/*
 * Builds a skeleton from the drawing alone, not from the slots of the shared figure. ToSkeleton
 * gathers the groups by slot, checks the names and passes each slot to a LayerSheet, whose file
 * then receives bones, slots and state groups. BonesOf reads only the first group of each slot, so
 * data-parent and data-pivot count there and nowhere else. Input that cannot be used ends in an
 * exception from Drawing.Refuse.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Engine.Skeletons;

namespace ContentPacker.Avatars;

/// <summary>Makes the skeleton of a pet. Its drawing names the slots; each is rigid and lies on a bone of the same name.</summary>
internal static partial class PetDrawing
{
    public const string Root = "root";

    public static SkeletonFile ToSkeleton(Drawing drawing)
    {
        var parts = PlacedGroup.AsDrawn(drawing).GroupBy(group => group.Slot).ToList();
        var sheet = new LayerSheet(drawing.Roles);
        var (anchors, groups) = (new List<SlotData>(), new List<SlotGroupData>());
        foreach (var part in parts)
        {
            // Bones take the names of their slots, so a slot called "root" would clash with the
            // bone that the others hang on.
            if (!SlotName().IsMatch(part.Key) || part.Key == Root)
                throw drawing.Refuse($"\"{part.Key}\" is no name for a slot: it takes small letters and hyphens.", part.First().Group.Element);

            string[] states = [.. part.Select(group => group.Group.State).OfType<string>().Distinct()];
            if (states.Length > 0)
                groups.Add(new SlotGroupData(part.Key, states));
            anchors.Add(new SlotData(part.Key, part.Key) { Group = states.Length > 0 ? part.Key : null });
            sheet.Add(anchors[^1], part.Key, null, [.. part], states, LayerSheet.BodyDensity);
        }

        var file = sheet.ToFile("default");
        return file with { Bones = BonesOf(drawing, [.. parts.Select(part => part.First().Group)]), Slots = [.. anchors, .. file.Slots], SlotGroups = [.. groups] };
    }

    private static BoneData[] BonesOf(Drawing drawing, List<SlotDrawing> waiting)
    {
        List<BoneData> bones = [Figure.Bone(Root, null, 0f, Figure.Ground)];
        while (waiting.Count > 0)
        {
            // A part is taken once its parent is a bone, so parents precede children in the result
            // whatever the order of the drawing: an ear drawn before its head waits for the second
            // round. If no part can be taken, a parent is unknown or the parents form a circle,
            // and the loop would not end.
            var next = waiting.FirstOrDefault(part => bones.Any(bone => bone.Name == ParentOf(part)))
                ?? throw drawing.Refuse($"The data-parent \"{ParentOf(waiting[0])}\" is no slot that hangs on the ground.", waiting[0].Element);
            if (((string?)next.Element.Attribute("data-pivot"))?.Split(' ') is not [var x, var y] ||
                !float.TryParse(x, CultureInfo.InvariantCulture, out var pivotX) || !float.TryParse(y, CultureInfo.InvariantCulture, out var pivotY))
                throw drawing.Refuse($"The slot \"{next.Slot}\" needs a data-pivot=\"X Y\".", next.Element);

            // The drawing counts y downwards and Figure.Bone turns it round: a pivot of "10 450"
            // gives x 10 and y 150.
            bones.Add(Figure.Bone(next.Slot, ParentOf(next), pivotX, pivotY));
            waiting.Remove(next);
        }

        return [.. bones];
    }

    private static string ParentOf(SlotDrawing part) => (string?)part.Element.Attribute("data-parent") ?? Root;

    [GeneratedRegex("^[a-z-]+$")]
    private static partial Regex SlotName();
}
