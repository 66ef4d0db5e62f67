/*
 * Poses a skeleton and paints it as the black and white masks from which ColourablePicture works
 * out a picture that can be coloured. Draw merges the model, applies the clips and hands over a
 * callback; when this asks for a role, PictureIn recolours the slots, has Paint draw them and
 * keeps the image. These steps share and change one skeleton, so posing and hiding must be
 * finished before the first mask is painted.
 */
using Engine.Drawing;
using Engine.Skeletons;
using SkiaSharp;

namespace ContentPacker.Avatars;

/// <summary>Makes the picture of an emote or a mood: a dressed figure in one pose of the animation.</summary>
/// <param name="model">The packed body, followed by everything that it wears.</param>
internal sealed class PosePreview(IReadOnlyList<ContentFile> model)
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// <summary>
    /// Parsed when the first picture is drawn and then reused, so Inputs can be read without
    /// parsing anything.
    /// </summary>
    private readonly Lazy<List<SkeletalJsonAsset>> assets = new(() => [.. model.Select(Read)]);

    public IEnumerable<byte[]> Inputs => model.Select(file => file.Bytes);

    public byte[] Emote(Script script) => Draw([script], headOnly: false);

    public byte[] Mood(IEnumerable<Script> scripts, ContentFile addOn) =>
        Draw(scripts.Where(script => script.Name != "walk"), headOnly: true, Read(addOn));

    private static SkeletalJsonAsset Read(ContentFile file) => new(SkeletonFile.Read(file.Bytes), file.Key);

    private static void Paint(SKCanvas canvas, PosedFigure figure)
    {
        using var mesh = new TriangleMesh();
        // Each pass fills the mesh with a run of triangles that share a texture and moves next
        // onwards; null ends the loop.
        for (var next = 0; figure.FillRun(mesh, ref next) is { } texture;)
        {
            using var shader = texture.Image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear));
            using var paint = new SKPaint { Shader = shader };
            // Heights grow upwards in the skeleton but downwards in Skia, so positions are flipped
            // about the ground.
            using var vertices = SKVertices.CreateCopy(
                SKVertexMode.Triangles,
                [.. mesh.Positions.ToArray().Select(point => new SKPoint(point.X, Figure.Ground - point.Y))],
                [.. mesh.TexturePoints.ToArray().Select(point => new SKPoint(point.X, point.Y))],
                [.. mesh.Colors.ToArray().Select(color => color.ToSkia())],
                mesh.Indices.ToArray());
            // Modulate multiplies the texture by the vertex colours: black leaves only the shape,
            // white leaves the texture as it is.
            canvas.DrawVertices(vertices, SKBlendMode.Modulate, paint);
        }
    }

    /// <summary>The role whose colour a slot takes, if that colour differs from player to player.</summary>
    private static ColourRole? RoleOf(string slot) =>
        ColourRole.OfBody.Any(role => slot.EndsWith(role.Suffix, StringComparison.Ordinal)) ? PictureRoles.Skin
        : slot.EndsWith("_col1", StringComparison.Ordinal) ? PictureRoles.OfFirstColour(slot.Split('.')[0])
        : null;

    private byte[] Draw(IEnumerable<Script> scripts, bool headOnly, params SkeletalJsonAsset[] addOns)
    {
        var skeleton = new Skeleton(assets.Value[0]);
        foreach (var item in assets.Value.Skip(1).Concat(addOns))
        {
            if (skeleton.Merge(item).Skin is { } worn)
                skeleton.Skin!.Append(worn);
        }

        foreach (var clip in scripts.Select(FigureClip.Of))
            clip.Apply(skeleton, clip.BestMoment);
        if (headOnly)
        {
            // An alpha of 0 hides the slot and also keeps it out of the coloured list below. In
            // that list, PictureIn would make it black and so visible again.
            foreach (var slot in skeleton.Slots.Where(slot => !Figure.IsOnHead(slot.Bone.Name)))
                slot.Attachment?.Color = Engine.Color.Clear;
        }

        // Triangles are not smoothed when they are drawn smaller, so the figure is drawn large and the finished picture is shrunk.
        var density = headOnly ? LayerSheet.HeadDensity : LayerSheet.BodyDensity;
        // YMax is the highest point of the skeleton, so it becomes the top edge once heights are
        // flipped.
        var area = SKRect.Create(skeleton.Area.X, Figure.Ground - skeleton.Area.YMax, skeleton.Area.Width, skeleton.Area.Height);
        var coloured = skeleton.Slots.Where(slot => slot.Attachment is { Color.A: > 0f } && RoleOf(slot.Name) is not null).ToList();
        var pictures = new Dictionary<string, SKImage>();
        try
        {
            return ColourablePicture.Of(new PictureRoles(null).Layers, null, (canvas, white) => canvas.DrawImage(PictureIn(white), area, Smooth));
        }
        finally
        {
            // The images have to last until ColourablePicture is done, because it calls back for
            // them repeatedly.
            foreach (var picture in pictures.Values)
                picture.Dispose();
        }

        SKImage PictureIn(ColourRole? white)
        {
            // Free roles have an empty suffix and so share the picture made for null. That is
            // correct because RoleOf does not return them, which leaves no slot white in either
            // case.
            var key = white?.Suffix ?? "";
            if (pictures.TryGetValue(key, out var known))
                return known;

            // Every listed slot is set anew, so nothing remains of the role painted before.
            foreach (var slot in coloured)
                slot.Attachment!.Color = white is not null && RoleOf(slot.Name) == white ? Engine.Color.White : Engine.Color.Black;
            // The size is cut to whole pixels; drawing the image into the area stretches it back
            // to the figure's units.
            return pictures[key] = new Raster((int)(area.Width * density), (int)(area.Height * density)).Paint(canvas =>
            {
                canvas.Scale(density);
                canvas.Translate(-area.Left, -area.Top);
                Paint(canvas, skeleton.Figure);
            }).ToImage();
        }
    }
}
