using ContentPacker.Avatars;

namespace ContentPacker.Rooms;

/// <summary>
/// Makes all files of one prop for clients. Furniture is put beside all other props, because the game looks for it in the catalogue.
/// </summary>
internal static class PropFiles
{
    public static IEnumerable<ContentFile> Make(RoomDrawing drawing)
    {
        var (source, look) = (drawing.Metadata.Only(Prop.Entries), new PropLook(drawing));
        var files = look.Draw().ToList();
        if (source["animations"] is { } animations)
            files.Add(Tree.ToFile($"{PropAnimations.KeyOf(drawing.Name)}.json", PropAnimations.Build(animations, look)));

        // A prop with placeholders is complete only in the rooms that fill them.
        if (source.Blanks.Any())
            return files;

        var (prop, key) = (new Prop(drawing, source), $"{RoomContent.Props}/{drawing.Name}");
        files.AddRange([Tree.ToFile($"{key}.json", prop.Build(id: null)), Tree.ToFile($"{key}_prop_model.json", prop.BuildModel())]);
        if (drawing.File.IsItem)
            files.Add(new ContentFile($"{key}_preview.png", DrawPreview(drawing)));
        return files;
    }

    /// <summary>Draws the shop's picture of a piece of furniture.</summary>
    private static byte[] DrawPreview(RoomDrawing drawing)
    {
        using var whole = drawing.Draw(1f, null, PropLook.Shadow).CropToInk();
        return ColourablePicture.Of(drawing.Colours, whole.Area, (canvas, white) =>
        {
            using var picture = drawing.Record(white, PropLook.Shadow);
            canvas.DrawPicture(picture);
        });
    }
}
