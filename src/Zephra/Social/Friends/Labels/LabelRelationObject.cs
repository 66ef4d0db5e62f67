namespace Zephra.Social;

public enum SpecialRelationRequest
{
    None = 0,
    RequestIn = 1,
    RequestOut = 2,
}

/// <summary>Marks a friend as a best friend or a sweetheart, or one who asks to be it.</summary>
public sealed class LabelRelationObject
{
    public string? Label { get; set; }

    public SpecialRelationRequest SpecialRelationRequestState { get; set; }
}
