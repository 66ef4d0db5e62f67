using SkiaSharp;

namespace ContentPacker.Avatars;

/// <summary>The picture of a thing in the shop, from the drawing that is worn.</summary>
internal static class DrawingPreview
{
    private const float ArmsOut = 14f;

    /// <summary>Trousers on closed legs are a thin strip.</summary>
    private const float LegsOut = 8f;

    private const float Rim = 0.025f;

    /// <summary>Of a part that lies so much higher than a lens only scraps would show.</summary>
    private const float Scraps = 30f;

    /// <summary>All of a face, with so little of the hair that it could be anybody's.</summary>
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

    /// <summary>Parts that would all look alike on a whole head are seen through a lens.</summary>
    private static readonly Dictionary<string, SKRect> CloseUps = new()
    {
        ["eyes"] = SKRect.Create(-42f, 30f, 104f, 104f),
        ["brows"] = SKRect.Create(-42f, 14f, 104f, 104f),
        ["nose"] = SKRect.Create(-33f, 50f, 96f, 96f),
        ["mouth"] = SKRect.Create(-33f, 52f, 96f, 96f),
    };

    private static readonly SKColor Backdrop = SKColor.Parse("#DDF0EC");

    /// <summary>Hair is shown down to the chest: without neck and shoulders before it, long hair looks like a beard.</summary>
    private static readonly SKRect Bust = new(-125f, -200f, 125f, 198f);

    /// <summary>Between these heights the legs in shoes appear.</summary>
    private static readonly (float Top, float Bottom) Calf = (500f, 545f);

    /// <summary>Whether the picture shows more of a person than the item itself.</summary>
    public static bool ShowsPerson(Drawing item) => Portraits.ContainsKey(item.Layer);

    /// <param name="head">The drawings on which hair and the parts of faces are shown.</param>
    /// <param name="body">The figure and its clothes.</param>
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
