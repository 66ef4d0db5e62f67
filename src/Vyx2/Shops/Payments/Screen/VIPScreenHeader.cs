/*
 * Shows a headline that may be set before or after the header has loaded, and fetches the
 * remaining days separately, so a slow answer does not delay the headline.
 */
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The headline of a screen that sells memberships or diamonds, and the remaining days of the campaign.</summary>
public sealed class VIPScreenHeader : UILoadable
{
    private string headline = "";

    public void SetHeadlineText(string value)
    {
        headline = value;
        // Before loading, the text is only stored, and SetupComponents shows it later.
        if (IsLoaded())
            ShowHeadline();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "vip_screen_header";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        ShowHeadline();
        ShowDaysLeft().Detach("The days of the campaign are not shown");
    }

    private void ShowHeadline() => TryGetComponentById<TextUI>("vip-header-headline")?.SetText(headline);

    private async Task ShowDaysLeft()
    {
        var text = await CampaignEndDateFormatter.GetCampaignEndDateText(Lifetime);
        TryGetComponentById<TextUI>("vip-header-days-left")?.SetText(text);
    }
}
