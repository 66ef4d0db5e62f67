namespace ContentPacker.Avatars;

/// <summary>A colour of a drawing that the game can replace.</summary>
/// <param name="Suffix">Ending of the names of slots that show this colour.</param>
internal sealed record ColourRole(string Suffix, string Colour)
{
    public static readonly ColourRole[] OfBody = [new("_skincol1", "#E5B48E"), new("_skincol2", "#EBC3A9")];
}
