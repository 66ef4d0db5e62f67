namespace Vyx2.Shops;

/// <summary>What an offer says of one of its items, or of its campaign.</summary>
public sealed class VYX2VIPOffers
{
    /// <summary>The item's id for a look-up.</summary>
    public string? ObjectId { get; set; }

    /// <summary>The key of its picture.</summary>
    public string? Snapshot { get; set; }

    public string[]? Tags { get; set; }

    public string? CampaignName { get; set; }

    /// <summary>The campaign's last day, as "yyyy/MM/dd".</summary>
    public string? Expires { get; set; }

    public string? CampaignPreviewBoy { get; set; }

    public string? CampaignPreviewGirl { get; set; }

    public bool HasPetTag() => HasTag(VipConstants.PET_TAG);

    public bool HasTag(string? tag) => tag is not null && Tags?.Contains(tag) == true;
}
