/*
 * Holds what UgcItem and CreateUgcItemRequest share; privacy is an enum value here.
 */
namespace Zephra.Creations;

public abstract class UgcItemBase
{
    public string? Data { get; set; }

    public string[]? ParticipantIds { get; set; }

    public PrivacyStatus PrivacyStatus { get; set; }

    public string? Title { get; set; }

    public string? Type { get; set; }
}
