/*
 * Shows one of four buttons that all open the VIP shop for the current player. A change of the
 * sale flag or of the membership starts Refresh, which shows the sale button at once or first
 * loads the packages to choose among the other three. Loads can overlap, so a counter lets only
 * the latest one change the buttons. Without a signed-in profile the plain VIP button appears with
 * no click handler.
 */
using Engine.UI;
using Vyx2.Account;
using Vyx2.Shops;
using Zephra.Analytics;
using Zephra.Shops;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>The button in the activity bar that opens the VIP shop. Its look depends on what is currently for sale.</summary>
public sealed class ActivityBarVipShopView : View
{
    private readonly List<PropertyBinding> bindings = [];
    private Profile profile = null!;
    private int refreshes;

    [Authored]
    private Button VipButton { get; set; } = null!;

    [Authored]
    private Button TopUpButton { get; set; } = null!;

    [Authored]
    private Button SaleButton { get; set; } = null!;

    [Authored]
    private Button BothGenderButton { get; set; } = null!;

    private static IPaymentsController Payments => ServiceLocator.GetInstance<IPaymentsController>();

    private Button[] Buttons => [VipButton, TopUpButton, SaleButton, BothGenderButton];

    protected override void OnCreated()
    {
        Show(VipButton);
        if (Current.Profile is not { } player)
            return;

        profile = player;
        foreach (var button in Buttons)
            button.Clicked.Add(() => EventBus.Instance.Publish(new VipShopOpenEvent(VipShopType.GetShopType(profile), QuillfenFeatureSenderConstants.ACTIVITY_BAR)));
        bindings.AddRange(new PropertyBinding(Payments.PaymentSale, nameof(PaymentSale.HasAnySale)), new PropertyBinding(profile, nameof(Profile.Membership)));
        bindings.ForEach(binding => binding.To(() => Refresh().Detach($"[ActivityBarVipShopView] Error checking campaign items for: {profile.Id}")));

        // Sales begin and end at midnight, and only new packages tell of it.
        this.Listen<NewDayEvent>(_ => Payments.GetVipPackages(Lifetime).Detach("The VIP button may show a sale that is over"));
    }

    protected override void Release()
    {
        bindings.ForEach(binding => binding.Dispose());
        base.Release();
    }

    private async Task Refresh()
    {
        // A sale counts as a refresh too, so a slower load that began earlier cannot replace the
        // sale button. If load 1 is still waiting when load 2 starts, refreshes is 2 and the
        // result of load 1 is dropped.
        var refresh = ++refreshes;
        if (Payments.PaymentSale.HasAnySale)
        {
            Show(SaleButton);
            return;
        }

        // The sale is over, so its button must not stay while the packages load. Other buttons
        // stay until the answer comes.
        if (SaleButton.SceneObject.ActiveSelf)
            Show(VipButton);
        IEnumerable<IPackage> packages = profile.IsMember ? await Payments.GetTopUps(Lifetime) : await Payments.GetVipPackages(Lifetime);
        // The order decides: owning everything comes before topping up. An empty list also gives
        // BothGenderButton, because All is true for it.
        if (refresh == refreshes && this.IsAlive())
            Show(packages.All(package => package.AllItemsIncluded()) ? BothGenderButton : profile.CanTopUp ? TopUpButton : VipButton);
    }

    private void Show(Button shown)
    {
        foreach (var button in Buttons)
            button.SceneObject.SetActive(button == shown);
    }
}
