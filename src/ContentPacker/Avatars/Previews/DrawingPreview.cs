using SkiaSharp;

namespace ContentPacker.Avatars;

/// <summary>The picture of a thing in the shop, from the drawing that is worn.</summary>
internal static class DrawingPreview
{
    private const float ArmsOut = 14f;
    private const float Rim = 0.025f;

    private static readonly string[] WholeHeads = ["jaw", "earrings", "facialhair", "makeup", "complexion", "facedecal", "facepiercing"];

    /// <summary>Parts that would all look alike on a whole head are seen through a lens.</summary>
    private static readonly Dictionary<string, SKRect> Lenses = new()
    {
        ["eyes"] = SKRect.Create(-42f, 30f, 104f, 104f),
        ["brows"] = SKRect.Create(-42f, 14f, 104f, 104f),
        ["nose"] = SKRect.Create(-4f, 76f, 48f, 48f),
        ["mouth"] = SKRect.Create(-9f, 84f, 52f, 52f),
    };

    /// <summary>Hair is shown down to the chest: without neck and shoulders before it, long hair looks like a beard.</summary>
    private static readonly SKRect Bust = new(-125f, -200f, 125f, 198f);

    /// <param name="head">The drawings on which hair and the parts of faces are shown.</param>
    /// <param name="body">The figure and its clothes.</param>
    public static byte[] Worn(Drawing item, IEnumerable<ContentFile> head, IEnumerable<ContentFile> body)
    {
        var isBust = item.Layer == "hair";
        var isCloseUp = Lenses.TryGetValue(item.Layer, out var lens);
        var around = (isBust ? head.Concat(body) : isCloseUp || WholeHeads.Contains(item.Layer) ? head : []).Select(file => new Drawing(file))
            .Where(part => part.Layer != item.Layer && (!isCloseUp || FitsInto(lens, part)));
        var groups = around.Append(item).OrderBy(drawing => Array.IndexOf(Figure.Layers, drawing.Layer)).SelectMany(PlacedGroup.OnFigure).ToList();
        var inOrder = (
            from slot in Figure.Slots
            from placed in groups
            where placed.Slot == slot.Name && (placed.Group.State is null || placed.Group.State == Figure.StatesOf(slot.Group)[0])
            select placed with { Placement = placed.Placement.PostConcat(TurnOf(slot.Bone)) }).ToList();

        return ColourablePicture.Of(item.Roles, isCloseUp ? lens : null, (canvas, white) =>
        {
            if (isCloseUp)
                EnterLens(canvas, lens);
            if (isBust)
                canvas.ClipRoundRect(new SKRoundRect(Bust, Bust.Width / 2f, 40f), antialias: true);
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

    /// <summary>Of a much larger neighbour only scraps would show.</summary>
    private static bool FitsInto(SKRect lens, Drawing part) => Lenses.TryGetValue(part.Layer, out var own) && own.Width < 1.5f * lens.Width;

    private static void EnterLens(SKCanvas canvas, SKRect lens)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = SKColor.Parse(Drawing.LineColour) };
        canvas.DrawOval(SKRect.Inflate(lens, lens.Width * Rim, lens.Width * Rim), paint);
        canvas.ClipRoundRect(new SKRoundRect(lens, lens.Width / 2f), antialias: true);
        canvas.DrawColor(SKColor.Parse(ColourRole.OfBody[0].Colour));
    }

    private static SKMatrix TurnOf(string bone)
    {
        if (bone is not ("NearArm" or "NearHand" or "FarArm" or "FarHand"))
            return SKMatrix.Identity;

        var shoulder = Figure.PivotOf(bone.Replace("Hand", "Arm", StringComparison.Ordinal));
        return SKMatrix.CreateRotationDegrees(-MathF.Sign(shoulder.X) * ArmsOut, shoulder.X, Figure.Ground - shoulder.Y);
    }
}
