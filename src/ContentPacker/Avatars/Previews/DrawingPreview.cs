using SkiaSharp;

namespace ContentPacker.Avatars;

/// <summary>The picture of a thing in the shop, from the drawing that is worn.</summary>
internal static class DrawingPreview
{
    private const float ArmsOut = 14f;

    private static readonly string[] WholeHeads = ["hair", "jaw", "earrings", "facialhair"];
    private static readonly string[] CloseUps = ["eyes", "brows", "nose", "mouth", "makeup", "complexion", "facedecal", "facepiercing"];
    private static readonly SKRect Face = SKRect.Create(-43f, 27f, 112f, 112f);

    /// <param name="head">The drawings on which hair and the parts of faces are shown.</param>
    public static byte[] Worn(Drawing item, IEnumerable<ContentFile> head)
    {
        var isCloseUp = CloseUps.Contains(item.Layer);
        var around = isCloseUp || WholeHeads.Contains(item.Layer) ? head.Select(file => new Drawing(file)).Where(part => part.Layer != item.Layer) : [];
        var groups = around.Append(item).OrderBy(drawing => Array.IndexOf(Figure.Layers, drawing.Layer)).SelectMany(PlacedGroup.OnFigure).ToList();
        var inOrder = (
            from slot in Figure.Slots
            from placed in groups
            where placed.Slot == slot.Name && (placed.Group.State is null || placed.Group.State == Figure.StatesOf(slot.Group)[0])
            select placed with { Placement = placed.Placement.PostConcat(TurnOf(slot.Bone)) }).ToList();

        return ColourablePicture.Of(item.Roles, isCloseUp ? Face : null, (canvas, white) =>
        {
            if (isCloseUp)
                canvas.ClipRoundRect(new SKRoundRect(Face, Face.Width / 2f), antialias: true);
            foreach (var group in inOrder)
                group.Draw(canvas, group.Drawing == item ? item.Roles : [], white);
        });
    }

    /// <param name="turn">Degrees, clockwise.</param>
    public static byte[] Alone(Drawing thing, float turn = 0f) => ColourablePicture.Of(thing.Roles, null, (canvas, white) =>
    {
        canvas.RotateDegrees(turn, 0f, Drawing.Field.MidY);
        foreach (var slot in thing.Groups.GroupBy(group => group.Slot))
        {
            var firstState = slot.Select(group => group.State).FirstOrDefault(state => state is not null);
            foreach (var group in slot.Where(group => (group.State ?? firstState) == firstState))
                thing.Draw(canvas, group, thing.Roles, white);
        }
    });

    private static SKMatrix TurnOf(string bone)
    {
        if (bone is not ("NearArm" or "NearHand" or "FarArm" or "FarHand"))
            return SKMatrix.Identity;

        var shoulder = Figure.PivotOf(bone.Replace("Hand", "Arm", StringComparison.Ordinal));
        return SKMatrix.CreateRotationDegrees(-MathF.Sign(shoulder.X) * ArmsOut, shoulder.X, Figure.Ground - shoulder.Y);
    }
}
