namespace ContentPacker.Avatars;

/// <summary>A colour of a drawing that the game replaces.</summary>
/// <param name="Suffix">Ends the names of its slots.</param>
internal sealed record ColourRole(string Suffix, string Colour)
{
    public static readonly ColourRole[] OfBody = [new("_skincol1", "#E5B48E"), new("_skincol2", "#EBC3A9")];
}
