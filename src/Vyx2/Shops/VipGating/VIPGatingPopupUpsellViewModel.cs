using Vyx2.Core;
using Zephra.Analytics;
using Zephra.Hud;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Offers the one package that contains what the player lacks.</summary>
public sealed class VIPGatingPopupUpsellViewModel(IPaymentsController payments, IEventBus eventBus, IVIPGatingController gates) : PackageBuyerViewModel(payments)
{
    public const string VipTitleKey = "VYX2_BUY_VIP";
    public const string TopUpTitleKey = "VYX2_BUY_TOP_UP";
    public const string TopUpDescKey = "VYX2_BUY_TOP_UP_UPSELL";

    private const string AnalyticsName = "upsell_vip_popup";

    private static readonly Dictionary<string, string> VipNames = new()
    {
        [PackageId.VIP_Package_1W_NORMAL] = "ZEP_VIP_1_WEEK",
        [PackageId.VIP_WELCOME] = "VIP_OFFER_WELCOME",
        [PackageId.VIP_Package_1M_NORMAL] = "ZEP_VIP_1_MONTH",
        [PackageId.VIP_Package_3M_NORMAL] = "ZEP_VIP_3_MONTHS",
        [PackageId.VIP_Package_1Y_STAR] = "ZEP_SUBS_1_YEAR",
    };

    private string origin = "";
    private decimal? price;
    private bool isSoftCurrency;
    private bool isTaken;
    private IReadOnlyList<IPackage> vipPackages = [];
    private IReadOnlyList<IPackage> topUpPackages = [];

    /// <summary>Whether membership is offered. False if the player only lacks currency.</summary>
    public bool ForBecomeVip { get; private set; } = true;

    public string DescLocalizationKey { get; private set => SetField(ref field, value); } = "";

    /// <summary>The name of the item that the player wanted, which is inserted in the description.</summary>
    public string Wanted { get; private set; } = "";

    /// <summary>The title. It contains a placeholder for the name of the package.</summary>
    public string TitleLocalizationKey { get; private set => SetField(ref field, value); } = "";

    /// <summary>The localization key of the package's name, which is inserted in the title.</summary>
    public string TitleComplementLocalizationKey { get; private set => SetField(ref field, value); } = "";

    /// <summary>The offered package; null until it has been chosen, or if no package is large enough.</summary>
    public IPackage? Package { get; private set => SetField(ref field, value); }

    public ICommand ViewMoreOptionsCommand => field ??= new RelayCommand(ViewMoreOptions);

    public ICommand PurchaseUpsellPackageCommand => field ??= new RelayCommand(() => PurchaseUpsellPackage().Detach("A purchase did not begin"));

    /// <summary>Who declines the offer has heard that only VIPs can mix colours. Who takes it can still keep his.</summary>
    public override void Dispose()
    {
        if (!isTaken)
            eventBus.Publish(new TakeMixedColorBackEvent());
        base.Dispose();
    }

    /// <param name="sender">The place where the offer is shown, for analytics.</param>
    /// <param name="headlineKey">The localization key of the text that says what the player would get.</param>
    /// <param name="buyEvent">The purchase that the player tried, with its total price.</param>
    public VIPGatingPopupUpsellViewModel WithContext(string sender, string headlineKey, BuyVipGatingEvent? buyEvent)
    {
        (origin, DescLocalizationKey) = (sender, headlineKey);
        if (buyEvent is not null)
        {
            ForBecomeVip = buyEvent.ForBecomeVip();
            isSoftCurrency = buyEvent.IsSoftCurrency;
            price = buyEvent.Amount;
            Wanted = buyEvent.Wanted;
        }

        Initialize().Detach("The player was not offered what he needs");
        return this;
    }

    private async Task Initialize()
    {
        try
        {
            topUpPackages = await Payments.GetTopUps(Lifetime);
            vipPackages = await Payments.GetVipPackages(Lifetime);
            Package = FindAppropriatePackage();
            if (Package is not null)
                TitleComplementLocalizationKey = (Package is IVipPackage ? VipNames : VipLocales.TopUpNames)[Package.Id];
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e);
            Close();
        }
    }

    /// <summary>Chooses among what this player may buy. The texts speak of a package only if there is one.</summary>
    private IPackage? FindAppropriatePackage()
    {
        if (price is not > 0)
            return ForBecomeVip ? vipPackages.FirstOrDefault(package => package.Id == PackageId.VIP_Package_1M_NORMAL) : topUpPackages.FirstOrDefault(package => package.Id == PackageId.TOP_UP_SILVER);

        var package = ForBecomeVip ? FindSmallest(vipPackages) ?? vipPackages.MaxBy(AmountOf) : FindTopUp();
        if (package is null)
            return null;

        TitleLocalizationKey = package is IVipPackage ? VipTitleKey : TopUpTitleKey;
        if (!ForBecomeVip)
            DescLocalizationKey = TopUpDescKey;
        return package;
    }

    /// <summary>Members get a top-up; others get VIP time if no top-up that they may buy is large enough.</summary>
    private IPackage? FindTopUp()
    {
        var mayBuyAll = gates.ConditionsMet(VIPGatingEventType.VIP_CAN_BUY_DIAMOND_TOPUP);
        return FindSmallest(topUpPackages.Where(package => mayBuyAll || package is not ITopUpPackage { VipOnly: true })) ?? (mayBuyAll ? null : FindSmallest(vipPackages));
    }

    private IPackage? FindSmallest(IEnumerable<IPackage> candidates)
    {
        var needed = price - DataModels.Get<Wallet>().GetAmount(isSoftCurrency ? Currencies.Soft : Currencies.Hard);
        return candidates.Where(package => AmountOf(package) >= needed).MinBy(AmountOf);
    }

    private int AmountOf(IPackage package) => isSoftCurrency ? package.Contents.SoftCurrency : package.Contents.HardCurrency;

    private async Task PurchaseUpsellPackage()
    {
        if (Package is not { } package || ProcessingPurchase || VIPUtils.TriggerRegistrationIfRequired($"{AnalyticsName}_{package.Id}"))
            return;

        eventBus.Publish(new AnalyticsEvent(AnalyticsEventType.SEND, AnalyticsPayload.ConfigureEntityActionEvent(AnalyticsName, "purchase")));
        Managers.AnalyticsPathManager.StartPath("vip", AnalyticsName, "client");
        isTaken = await Buy(() => Payments.Purchase(package, CancellationToken.None)) == Outcome.Started;
        Close();
    }

    private void ViewMoreOptions()
    {
        isTaken = true;
        FeatureManager.Instance.OpenFeature(FeatureType.PurchaseScreen, new PurchaseScreenPayload(VipShopType.VIP_PACKAGES, origin));
        Close();
    }
}
