namespace Vyx2.Creations;

/// <summary>Knows the kinds of things that players make.</summary>
public static class UGCManager
{
    private static readonly HashSet<string> Editable = ["Looks", "ArtBooks", "Movies"];

    public static bool IsUGCEditable(string? ugcType) => ugcType is not null && Editable.Contains(ugcType);
}
