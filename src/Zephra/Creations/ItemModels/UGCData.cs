namespace Zephra.Creations;

/// <summary>The record in which avatars are stored.</summary>
public sealed class UGCData
{
    public int Version = 1;
    public string?[]? Texts = [];

    /// <summary>The JSON of an item model up to version 2, and of a <see cref="SerializedItem"/> in version 3.</summary>
    public string? Content;
}
