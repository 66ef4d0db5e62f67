/*
 * Shows the balance, icon and gift badge that its view model provides, and connects the button to
 * the model's command. When the balance changes, a CurrencyCounter decides whether to run, and its
 * routine belongs to this view until Release stops it.
 */
using System.Globalization;
using Engine.Text;
using Engine.UI;
using Vyx2.Hud;
using Vyx2.Shops;
using Zephra.UI;

namespace Vyx2.Quests.Seasons;

public sealed class SpecialCurrencyBarView : ViewModelView<SpecialCurrencyBarViewModel>
{
    private CurrencyCounter? counter;
    private Routine? counting;

    [Authored]
    private Image Icon { get; set; } = null!;

    [Authored]
    private TextGraphic Amount { get; set; } = null!;

    [Authored]
    private Button BuyCurrencyButton { get; set; } = null!;

    [Authored]
    private RectTransform BadgePlace { get; set; } = null!;

    public Transform GetIconTransform() => Icon.Transform;

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        Bind(nameof(model.SpecialCurrencyAmount)).To(() => ShowAmount(model.SpecialCurrencyAmount));
        // If the model has no icon, the present picture stays.
        Bind(nameof(model.SpecialCurrencyIcon)).To(() => Icon.Sprite = model.SpecialCurrencyIcon ?? Icon.Sprite);
        Bind(nameof(model.HasGift)).To(() => ShowBadge(model.HasGift));
        Bind(BuyCurrencyButton).To(model.BuyCurrency);
    }

    protected override void Release()
    {
        counting?.Stop();
        counter?.Kill();
        base.Release();
    }

    private void ShowBadge(bool isVisible)
    {
        if (isVisible)
            UIFactory.CreateNotification(BadgePlace, dontDestroy: true);
        else
            UIFactory.RemoveNotification(BadgePlace);
    }

    private void ShowAmount(int amount)
    {
        // Written at once, so the amount is right even if no counting follows.
        Amount.Text = amount.ToString(CultureInfo.InvariantCulture);
        counter ??= new CurrencyCounter(Amount, Icon);
        if (!counter.ShouldRun(amount))
            return;

        // A newer amount replaces a count that is still running.
        counting?.Stop();
        // An inactive view starts no routine and keeps the text set above.
        if (IsActiveAndEnabled)
            counting = StartRoutine(counter.Run(amount));
    }
}
