using Engine.Text;
using Zephra.Assets;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>The card of a subscription in one state. Of the cards for all states, only the one for the current state is visible.</summary>
public sealed class SubscriptionPackageCard : PurchasePackage<ISubscriptionPackage>
{
    [Authored]
    private SubscriptionState State { get; set; }

    [Authored]
    private TemplateLocalize? RateTextLocalizer { get; set; }

    [Authored]
    private TemplateLocalize? FrequencyLocalizer { get; set; }

    /// <summary>Holds the words around the date. They would say nothing without it.</summary>
    [Authored]
    private SceneObject? Renewal { get; set; }

    [Authored]
    private TextGraphic? RenewalDateText { get; set; }

    [Authored]
    private TemplateLocalize? ActiveInGameGameLocalizer { get; set; }

    public void SetActiveSubscription(ISubscription subscription)
    {
        RenewalDateText?.Text = subscription.NextRenewalDate.ToLocalTime().ToString("d", Managers.LocalizationManager.FormattingCulture);
        Renewal?.SetActive(true);
        ActiveInGameGameLocalizer?.FormatArgs = [subscription.GameName];
    }

    public void SetRateText(string monthlyCost) => RateTextLocalizer?.FormatArgs = [monthlyCost];

    public void SetFrequencyText(int months) => FrequencyLocalizer?.FormatArgs = [$"{months}"];

    protected override void UpdateVisuals(ISubscriptionPackage model, string gender)
    {
        SceneObject.SetActive(model.State == State);
        if (model.State != State)
            return;

        base.UpdateVisuals(model, gender);
        if (State != SubscriptionState.Upgradable)
            SetPrice(model.Cost);
        SetRateText(model.MonthlyCost);
        SetFrequencyText(model.Months);
    }
}
