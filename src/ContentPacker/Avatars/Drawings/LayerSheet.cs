using Engine.Skeletons;
using SkiaSharp;

namespace ContentPacker.Avatars;

/// <summary>Takes a drawing apart into slots of one colour role each, and lays their pictures on one sheet.</summary>
internal sealed class LayerSheet(IReadOnlyList<ColourRole> roles)
{
    public const float BodyDensity = 1.5f;
    public const float HeadDensity = 3f;

    private const string NoRole = "_nocol";

    /// <summary>Width of the strip along an outline that the lowest layer leaves free, in units of the drawing.</summary>
    private const float Edge = 1.5f;

    /// <summary>How far a picture continues beyond a cut, in units of the drawing. Filters that shrink the picture read these pixels.</summary>
    private const float Bleed = 8f;

    /// <summary>Transparent pixels around a picture, and between two of them.</summary>
    private const int Margin = 2;

    private readonly List<SlotData> slots = [];
    private readonly List<Layer> layers = [];

    /// <param name="anchor">The slot of the body that the layers follow.</param>
    /// <param name="prefix">Beginning of the names of the layers' slots.</param>
    /// <param name="states">All states of the anchor's group, such as open and closed eyes.</param>
    public void Add(SlotData anchor, string prefix, string? layerName, IReadOnlyList<PlacedGroup> groups, string[] states, float density)
    {
        var hasStates = groups.Any(group => group.Group.State is not null);
        var names = hasStates ? states : [Attachment.DefaultName];
        var first = layers.Count;
        foreach (var name in names)
            AddLayers(anchor, prefix, name, [.. groups.Where(group => (group.Group.State ?? name) == name)], density);

        slots.AddRange(
            from suffix in roles.Select(role => role.Suffix).Append(NoRole)
            where layers.Skip(first).Any(layer => layer.Slot == prefix + suffix)
            select new SlotData(prefix + suffix, anchor.Bone) { After = anchor.Name, Layer = layerName, AttachmentName = names[0], Group = hasStates ? anchor.Group : null });
    }

    public SkeletonFile ToFile(params string[] skinNames)
    {
        var shelves = Shelves.Fill([.. layers.Select(layer => layer.Part.Size)], Margin);
        var sheet = new Raster(shelves.Size.Width, shelves.Size.Height);
        foreach (var (layer, place) in layers.Zip(shelves.Places))
            layer.Picture.CopyTo(sheet, layer.Part, place.Location);

        var attachments = layers.Zip(shelves.Places, (layer, place) =>
            new AttachmentData(layer.Slot, layer.Name, layer.Area, [place.Left, place.Top, place.Width, place.Height], layer.Colour));
        return new SkeletonFile
        {
            Height = layers.Select(layer => layer.Area[1] + layer.Area[3]).DefaultIfEmpty().Max(),
            Slots = [.. slots],
            SlotGroups = [],
            Skins = [new SkinData(skinNames, [.. attachments])],
            Picture = sheet.ToPng(),
        };
    }

    /// <summary>The pixels that the groups cover. All layers share one pixel grid, so that they can be merged without blurring.</summary>
    private SKRectI PixelsOf(List<PlacedGroup> groups, float density)
    {
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(Drawing.Field, useRTree: true);
        foreach (var group in groups)
            group.Draw(canvas, roles, null);
        using var picture = recorder.EndRecording();
        return SKRectI.Inflate(SKRectI.Ceiling(SKMatrix.CreateScale(density, density).MapRect(picture.CullRect), outwards: true), Margin + 1, Margin + 1);
    }

    private void AddLayers(SlotData anchor, string prefix, string name, List<PlacedGroup> groups, float density)
    {
        var box = PixelsOf(groups, density);
        var shares = new RoleShares(box.Width, box.Height, roles, (canvas, white) =>
        {
            canvas.Translate(-box.Left, -box.Top);
            canvas.Scale(density);
            foreach (var group in groups)
                group.Draw(canvas, roles, white);
        });

        var (top, bottom) = (RowOf(anchor.Shape?.Top ?? 2f * Figure.Ground), RowOf(anchor.Shape?.Bottom ?? -Figure.Ground));
        var bleed = (int)(Bleed * density);
        foreach (var (picture, role) in shares.ToLayers((int)MathF.Ceiling(Edge * density)).Append(shares.Rest).Zip(roles.Cast<ColourRole?>().Append(null)))
        {
            if (picture is null || picture.Crop(top, bottom).IsEmpty)
                continue;

            var part = SKRectI.Intersect(SKRectI.Inflate(picture.Crop(top - bleed, bottom + bleed), Margin, Margin), SKRectI.Create(box.Size));
            float[] area = [(box.Left + part.Left) / density, Figure.Ground - (box.Top + part.Bottom) / density, part.Width / density, part.Height / density];
            layers.Add(new Layer(prefix + (role?.Suffix ?? NoRole), name, role?.Colour, picture, part, area));
        }

        int RowOf(float height) => (int)((Figure.Ground - height) * density) - box.Top;
    }

    private sealed record Layer(string Slot, string Name, string? Colour, Raster Picture, SKRectI Part, float[] Area);
}
