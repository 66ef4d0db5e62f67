namespace ContentPacker.Avatars;

/// <summary>
/// The colour roles of a preview. The first ones are those of the item; the remaining layers show the eyes, hair and skin of the
/// player who looks at it.
/// </summary>
/// <param name="thing">The item's drawing; null if the picture only shows a person.</param>
internal sealed class PictureRoles(Drawing? thing)
{
    public static readonly ColourRole Eyes = new("_eyes", "#5B7F95");
    public static readonly ColourRole Hair = new("_hair", "#C98B4A");
    public static readonly ColourRole Skin = ColourRole.OfBody[0];

    private static readonly ColourRole Free = new("", "");
    private static readonly ColourRole[] OfPlayer = [Free, Free, Eyes, Hair, Skin];

    public IReadOnlyList<ColourRole> Layers { get; } = [.. thing?.Roles ?? [], .. OfPlayer.Skip(thing?.Roles.Count ?? 0)];

    /// <summary>The role that the first colour has in a drawing of this type; null if it is a colour of the item.</summary>
    public static ColourRole? OfFirstColour(string layer) => layer switch
    {
        "eyes" => Eyes,
        "hair" or "brows" => Hair,
        _ => null,
    };

    /// <inheritdoc cref="Drawing.Draw"/>
    public void Draw(SkiaSharp.SKCanvas canvas, PlacedGroup group, ColourRole? white)
    {
        var black = Layers.Contains(Skin) ? [Skin] : new List<ColourRole>();
        if (group.Drawing == thing)
        {
            black.AddRange(thing.Roles);
        }
        else if (OfFirstColour(group.Drawing.Layer) is { } role)
        {
            var own = group.Drawing.Roles[0];
            if (Layers.Contains(role))
                black.Add(own);
            white = white == role ? own : white == Skin ? Skin : null;
        }
        else if (white != Skin)
        {
            white = null;
        }

        group.Draw(canvas, black, white);
    }
}
