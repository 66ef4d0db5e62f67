/*
 * Adds the request's id to a label relationship, empty by default.
 */
namespace Zephra.Social;

public sealed class LabelRequest : LabelRelationship
{
    public string Id { get; init; } = "";
}
