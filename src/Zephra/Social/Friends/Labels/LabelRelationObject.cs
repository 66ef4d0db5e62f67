namespace Zephra.Social;

/// <summary>A friend's label, such as "best friend", which is either agreed on or still requested.</summary>
public sealed record LabelRelationObject
{
    public string? Label { get; set; }

    public SpecialRelationRequest SpecialRelationRequestState { get; set; }
}
