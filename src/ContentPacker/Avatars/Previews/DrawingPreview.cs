using SkiaSharp;

namespace ContentPacker.Avatars;

/// <summary>Makes the shop's picture of an item from the drawing that avatars wear.</summary>
internal static class DrawingPreview
{
    private const float ArmsOut = 14f;

    /// <summary>Degrees by which the legs are spread for trousers, which would be a thin strip on closed legs.</summary>
    private const float LegsOut = 8f;

    private const float Rim = 0.025f;

    /// <summary>A close-up leaves out parts that lie at least this much higher, because only scraps of them would be visible.</summary>
    private const float Scraps = 30f;

    /// <summary>Shows the whole face, but so little of the hair that the face could be anybody's.</summary>
    private static readonly SKRect Face = SKRect.Create(-62f, 8f, 136f, 136f);

    private static readonly SKRect FaceWithEars = SKRect.Create(-75f, 4f, 148f, 148f);

    private static readonly Dictionary<string, SKRect> Portraits = new()
    {
        ["makeup"] = Face,
        ["complexion"] = Face,
        ["facedecal"] = Face,
        ["facepiercing"] = Face,
        ["facialhair"] = FaceWithEars,
        ["jaw"] = FaceWithEars,
        ["earrings"] = FaceWithEars,
    };

    /// <summary>The area shown for parts that would all look alike on a whole head.</summary>
    private static readonly Dictionary<string, SKRect> CloseUps = new()
    {
        ["eyes"] = SKRect.Create(-42f, 30f, 104f, 104f),
        ["brows"] = SKRect.Create(-42f, 14f, 104f, 104f),
        ["nose"] = SKRect.Create(-33f, 50f, 96f, 96f),
        ["mouth"] = SKRect.Create(-33f, 52f, 96f, 96f),
    };

    private static readonly SKColor Backdrop = SKColor.Parse("#DDF0EC");

    /// <summary>The area shown for hair. It reaches down to the chest, because long hair without neck and shoulders looks like a beard.</summary>
    private static readonly SKRect Bust = new(-125f, -200f, 125f, 198f);

    /// <summary>Heights between which the legs above a pair of shoes fade in.</summary>
    private static readonly (float Top, float Bottom) Calf = (500f, 545f);

    /// <summary>Whether the picture mainly shows a person, as for make-up or earrings.</summary>
    public static bool ShowsPerson(Drawing item) => Portraits.ContainsKey(item.Layer);

    /// <param name="head">The drawings of the head on which hair and parts of faces are shown.</param>
    /// <param name="body">The drawings of the body and its clothes.</param>
    public static byte[] Worn(Drawing item, IEnumerable<ContentFile> head, IEnumerable<ContentFile> body)
    {
        var (isBust, isShoe) = (item.Layer == "hair", item.Layer == "shoe");
        var (isPortrait, isCloseUp) = (Portraits.TryGetValue(item.Layer, out var lens), false);
        if (!isPortrait)
            isCloseUp = CloseUps.TryGetValue(item.Layer, out lens);
        var around = (isBust || isPortrait ? head.Concat(body) : isCloseUp ? head : isShoe ? body.Take(1) : [])
            .Select(file => new Drawing(file))
            .Where(part => part.Layer != item.Layer && (!isCloseUp || (CloseUps.TryGetValue(part.Layer, out var own) && own.Top > lens.Top - Scraps)));
        var groups = around.Append(item).OrderBy(drawing => Array.IndexOf(Figure.Layers, drawing.Layer)).SelectMany(PlacedGroup.OnFigure).ToList();
        var inOrder = (
            from slot in Figure.Slots
            from placed in groups
            where placed.Slot == slot.Name && (placed.Group.State is null || placed.Group.State == Figure.StatesOf(slot.Group)[0])
            where !isShoe || placed.Drawing == item || slot.Name.EndsWith("-leg", StringComparison.Ordinal)
            select placed with { Placement = placed.Placement.PostConcat(TurnOf(slot.Bone, item.Layer)) }).ToList();

        var roles = new PictureRoles(item);
        return ColourablePicture.Of(roles.Layers, isCloseUp || isPortrait ? lens : null, (canvas, white) =>
        {
            if (isCloseUp)
                EnterLens(canvas, lens, white == PictureRoles.Skin ? SKColors.White : SKColors.Black);
            if (isPortrait)
                EnterLens(canvas, lens, Backdrop);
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

    /// <param name="turn">Rotation in degrees, clockwise.</param>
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

    /// <param name="ground">Colour behind the drawing.</param>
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
