/*
 * Resolves the slot names of a drawing into slots of a skeleton. OnFigure serves the shared
 * figure: Place turns each group into one or two placed groups, then CheckStates looks at every
 * slot that results. AsDrawn skips both steps and keeps names and positions, which suits drawings
 * that define their own slots. The placement is only stored at first; Draw applies it when the
 * group is painted.
 */
using SkiaSharp;

namespace ContentPacker.Avatars;

/// <summary>A group of a drawing and its place on the figure. A group that is drawn for the near side may be placed on the far side, too.</summary>
internal sealed record PlacedGroup(Drawing Drawing, SlotDrawing Group, string Slot, SKMatrix Placement)
{
    private static readonly SKMatrix Mirrored = SKMatrix.CreateScale(-1f, 1f);

    /// <summary>
    /// Arms, hands and legs are mirrored at x = 0. Feet are shifted by the stance instead, so both
    /// point the same way, and they go into the leg slots because the figure has no slot for feet.
    /// </summary>
    private static readonly Dictionary<string, (string Limb, SKMatrix ToFarSide)> Pairs = new()
    {
        ["arms"] = ("arm", Mirrored),
        ["hands"] = ("hand", Mirrored),
        ["legs"] = ("leg", Mirrored),
        ["feet"] = ("leg", SKMatrix.CreateTranslation(Figure.Stance, 0f)),
    };

    public static List<PlacedGroup> OnFigure(Drawing drawing)
    {
        var placed = drawing.Groups.SelectMany(group => Place(drawing, group)).ToList();
        // States are checked after placing, because a paired group and a single one can fill the
        // same slot. With "hands" drawn loose and open and "near-hand" as a fist, the near hand is
        // complete, but the far hand is refused for lacking "fist".
        foreach (var slot in placed.GroupBy(group => group.Slot))
            CheckStates(drawing, [.. slot.Select(group => group.Group)], Figure.StatesOf(Figure.Slots.Single(known => known.Name == slot.Key).Group));
        return placed;
    }

    public static List<PlacedGroup> AsDrawn(Drawing drawing) => [.. drawing.Groups.Select(group => new PlacedGroup(drawing, group, group.Slot, SKMatrix.Identity))];

    /// <inheritdoc cref="Drawing.Draw"/>
    public void Draw(SKCanvas canvas, IReadOnlyList<ColourRole> black, ColourRole? white)
    {
        // Save and Restore keep the placement from adding up with that of the next group on the
        // same canvas.
        canvas.Save();
        canvas.Concat(Placement);
        Drawing.Draw(canvas, Group, black, white);
        canvas.Restore();
    }

    private static PlacedGroup[] Place(Drawing drawing, SlotDrawing group)
    {
        if (Pairs.TryGetValue(group.Slot, out var pair))
            return [new(drawing, group, $"near-{pair.Limb}", SKMatrix.Identity), new(drawing, group, $"far-{pair.Limb}", pair.ToFarSide)];

        return Figure.DrawnSlots.Contains(group.Slot)
            ? [new(drawing, group, group.Slot, SKMatrix.Identity)]
            : throw drawing.Refuse($"There is no slot \"{group.Slot}\". There are: {string.Join(", ", Pairs.Keys.Concat(Figure.DrawnSlots))}.", group.Element);
    }

    private static void CheckStates(Drawing drawing, List<SlotDrawing> groups, string[] states)
    {
        var stated = groups.Where(group => group.State is not null).ToList();
        if (stated.FirstOrDefault(group => !states.Contains(group.State)) is { } unknown)
            throw drawing.Refuse($"The slot \"{unknown.Slot}\" has no state \"{unknown.State}\".", unknown.Element);
        // States are all or nothing: a slot may have none, but once one is drawn, each state of
        // its group must be. Groups without a state are not counted.
        if (stated.Count > 0 && states.Except(stated.Select(group => group.State)).FirstOrDefault() is { } missing)
            throw drawing.Refuse($"The slot \"{stated[0].Slot}\" lacks the state \"{missing}\".", stated[0].Element);
    }
}
