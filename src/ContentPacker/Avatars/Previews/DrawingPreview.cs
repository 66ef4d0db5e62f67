using SkiaSharp;

namespace ContentPacker.Avatars;

/// <summary>The picture of a thing in the shop, from the drawing that is worn.</summary>
internal static class DrawingPreview
{
    private const float ArmsOut = 14f;

    /// <summary>Trousers on closed legs are a thin strip.</summary>
    private const float LegsOut = 8f;

    private const float Rim = 0.025f;

    private static readonly string[] WholeHeads = ["jaw", "earrings", "facialhair", "facepiercing"];
    private static readonly string[] Portraits = ["makeup", "complexion", "facedecal"];

    /// <summary>Parts that would all look alike on a whole head are seen through a lens.</summary>
    private static readonly Dictionary<string, SKRect> CloseUps = new()
    {
        ["eyes"] = SKRect.Create(-42f, 30f, 104f, 104f),
        ["brows"] = SKRect.Create(-42f, 14f, 104f, 104f),
        ["nose"] = SKRect.Create(-27f, 60f, 84f, 84f),
        ["mouth"] = SKRect.Create(-29f, 58f, 88f, 88f),
    };

    /// <summary>All of a face, with so little of the hair that it could be anybody's.</summary>
    private static readonly SKRect Portrait = SKRect.Create(-62f, 8f, 136f, 136f);

    private static readonly SKColor Backdrop = SKColor.Parse("#DDF0EC");

    /// <summary>Hair is shown down to the chest: without neck and shoulders before it, long hair looks like a beard.</summary>
    private static readonly SKRect Bust = new(-125f, -200f, 125f, 198f);

    /// <summary>Between these heights the legs in shoes appear.</summary>
    private static readonly (float Top, float Bottom) Calf = (500f, 545f);

    /// <param name="head">The drawings on which hair and the parts of faces are shown.</param>
    /// <param name="body">The figure and its clothes.</param>
    public static byte[] Worn(Drawing item, IEnumerable<ContentFile> head, IEnumerable<ContentFile> body)
    {
        var (isBust, isPortrait, isShoe) = (item.Layer == "hair", Portraits.Contains(item.Layer), item.Layer == "shoe");
        var isCloseUp = CloseUps.TryGetValue(item.Layer, out var lens);
        var around = (isBust || isPortrait ? head.Concat(body) : isCloseUp || WholeHeads.Contains(item.Layer) ? head : isShoe ? body.Take(1) : [])
            .Select(file => new Drawing(file))
            .Where(part => part.Layer != item.Layer && (!isCloseUp || CloseUps.ContainsKey(part.Layer)));
        var groups = around.Append(item).OrderBy(drawing => Array.IndexOf(Figure.Layers, drawing.Layer)).SelectMany(PlacedGroup.OnFigure).ToList();
        var inOrder = (
            from slot in Figure.Slots
            from placed in groups
            where placed.Slot == slot.Name && (placed.Group.State is null || placed.Group.State == Figure.StatesOf(slot.Group)[0])
            where !isShoe || placed.Drawing == item || slot.Name.EndsWith("-leg", StringComparison.Ordinal)
            select placed with { Placement = placed.Placement.PostConcat(TurnOf(slot.Bone, item.Layer)) }).ToList();

        var roles = new PictureRoles(item);
        return ColourablePicture.Of(roles.Layers, isCloseUp ? lens : isPortrait ? Portrait : null, (canvas, white) =>
        {
            if (isCloseUp)
                EnterLens(canvas, lens, white == PictureRoles.Skin ? SKColors.White : SKColors.Black);
            if (isPortrait)
                EnterLens(canvas, Portrait, Backdrop);
            if (isBust)
                canvas.ClipRoundRect(new SKRoundRect(Bust, Bust.Width / 2f, 40f), antialias: true);
            foreach (var group in inOrder)
            {
                if (isShoe && group.Drawing != item)
                    DrawFading(canvas, () => roles.Draw(canvas, group, white));
                else
                    roles.Draw(canvas, group, white);
            }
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

    /// <param name="ground">What shows where nothing is drawn.</param>
    private static void EnterLens(SKCanvas canvas, SKRect lens, SKColor ground)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = SKColor.Parse(Drawing.LineColour) };
        canvas.DrawOval(SKRect.Inflate(lens, lens.Width * Rim, lens.Width * Rim), paint);
        canvas.ClipRoundRect(new SKRoundRect(lens, lens.Width / 2f), antialias: true);
        canvas.DrawColor(ground);
    }

    private static void DrawFading(SKCanvas canvas, Action draw)
    {
        using var shader = SKShader.CreateLinearGradient(new SKPoint(0f, Calf.Top), new SKPoint(0f, Calf.Bottom), [SKColors.Transparent, SKColors.Black], SKShaderTileMode.Clamp);
        using var fade = new SKPaint { Shader = shader, BlendMode = SKBlendMode.DstIn };
        canvas.SaveLayer();
        draw();
        canvas.DrawPaint(fade);
        canvas.Restore();
    }

    private static SKMatrix TurnOf(string bone, string layer)
    {
        var (limb, angle) = bone switch
        {
            "NearArm" or "NearHand" => ("NearArm", ArmsOut),
            "FarArm" or "FarHand" => ("FarArm", ArmsOut),
            "NearThigh" or "FarThigh" when layer is "bottom" or "tights" => (bone, LegsOut),
            _ => ("Root", 0f),
        };
        var joint = Figure.PivotOf(limb);
        return SKMatrix.CreateRotationDegrees(-MathF.Sign(joint.X) * angle, joint.X, Figure.Ground - joint.Y);
    }
}
