namespace Vyx2.Shops;

/// <summary>The data of an item in a package, or of the package's campaign.</summary>
public sealed class VYX2VIPOffers
{
    /// <summary>The id by which the item can be looked up in the catalogue.</summary>
    public string? ObjectId { get; set; }

    /// <summary>The asset key of the item's picture.</summary>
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
