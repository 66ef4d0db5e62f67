namespace Zephra.Creations;

/// <summary>The file that holds a creation itself. It travels as BSON.</summary>
public sealed class PgcData
{
    public byte[]? Content { get; set; }

    public string? InternalDataType { get; set; }

    /// <summary>The texts of the content once more, where moderation can read and change them.</summary>
    public string?[]? Texts { get; set; }

    /// <summary>The version of the form that the content has.</summary>
    public int Version { get; set; }

    public Dictionary<string, string?>? AdditionalData { get; set; }
}
