namespace Zephra.Creations;

/// <summary>The content of a creation, as the BSON file that is uploaded and downloaded.</summary>
public sealed class PgcData
{
    public byte[]? Content { get; set; }

    public string? InternalDataType { get; set; }

    /// <summary>A copy of the texts in the content, which moderation can read and change.</summary>
    public string?[]? Texts { get; set; }

    /// <summary>The version of the content's format.</summary>
    public int Version { get; set; }

    public Dictionary<string, string?>? AdditionalData { get; set; }
}
