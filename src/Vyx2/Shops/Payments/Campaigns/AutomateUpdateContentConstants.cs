namespace Vyx2.Shops;

/// <summary>The keys of what a campaign brings along, by its name.</summary>
public static class AutomateUpdateContentConstants
{
    public static string GetCampaignPreviewName(string name, string? gender) =>
        name + (gender == PaymentsGenderAdapter.Girl ? "_campaign_preview_girl" : "_campaign_preview_boy");
}
