using Zephra.Assets;

namespace Vyx2.Shops;

/// <summary>Shows in a label how many days the campaign still lasts.</summary>
public sealed class CampaignCountdownTimer : Component
{
    [Authored]
    private TemplateLocalize Localizer { get; set; } = null!;

    /// <summary>The localization key of the text with the number of days. Until that number is known, the label keeps its original text.</summary>
    [Authored]
    private string? Key { get; set; }

    [Authored]
    private bool GetGiftCertificateEndDate { get; set; }

    protected override void OnStarted() => Show().Detach("The days of the campaign are not shown");

    private async Task Show()
    {
        var date = await (GetGiftCertificateEndDate
            ? CampaignEndDateFormatter.GetGiftCertificateCampaignEndDate(Lifetime)
            : CampaignEndDateFormatter.GetCampaignEndDate(Lifetime));
        if (CampaignEndDateFormatter.DaysUntil(date) is { } days)
            Localizer.SetKeyAndFormat(Key ?? Localizer.Key, $"{Math.Max(0, days)}");
    }
}
