namespace Zephra.Social;

/// <summary>Marks a friend as a best friend or a sweetheart, or one who asks to be it.</summary>
public sealed class LabelRelationObject
{
    public string? Label { get; set; }

    public SpecialRelationRequest SpecialRelationRequestState { get; set; }
}
