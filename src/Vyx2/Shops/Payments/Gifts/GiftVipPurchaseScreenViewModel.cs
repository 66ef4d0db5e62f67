using Zephra.Account;
using Zephra.Assets;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Sells memberships as gifts for any player. The buyer chooses the country whose prices apply.</summary>
public sealed class GiftVipPurchaseScreenViewModel : PackageBuyerViewModel
{
    private const string CountryButton = "ui_country_selection_button";

    private readonly IEventBus eventBus;
    private CancellationTokenSource? loading;
    private string? previousRegion;

    public GiftVipPurchaseScreenViewModel(IPaymentsController payments, IEventBus eventBus, IViewManager viewManager)
        : base(payments)
    {
        this.eventBus = eventBus;
        CloseCommand = new CloseViewModelCommand(this);
        LoadCountryButtonCommand = new RelayCommand<Transform>(parent =>
            viewManager.OpenTemplateAsync<CountrySelectionFlag>(CountryButton, parent, Lifetime).Detach("The player cannot choose a country"));
        OnCountrySelected();
        Listen<CountryEvent>(eventBus, OnCountryUpdated);
        Managers.LocalizationManager.Changed += OnCountrySelected;
        TellOfPaymentInProgress();
    }

    /// <summary>The packages for sale; null until the country is known and they have loaded.</summary>
    public List<IVipPackage>? VipPackages { get; private set => SetField(ref field, value); }

    /// <summary>The localization key of the country's name. Each assignment raises the change event, because the language may have changed.</summary>
    public string CountryLocale { get; private set => SetField(ref field, value, forcePropertyChange: true); } = "";

    public ICommand CloseCommand { get; }

    public ICommand<Transform> LoadCountryButtonCommand { get; }

    public void BuyVipPackage(IPackage package) => BuyAndClose(package).Detach("A purchase did not begin");

    public override void Dispose()
    {
        Managers.LocalizationManager.Changed -= OnCountrySelected;
        base.Dispose();
    }

    private void OnCountrySelected() => CountryLocale = CurrentCountryModel.Value?.CountryLocale ?? "";

    private void OnCountryUpdated(CountryEvent e)
    {
        if (e.Model is not { } country || country.Region == previousRegion)
            return;

        (previousRegion, CountryLocale) = (country.Region, country.CountryLocale ?? "");
        loading?.Cancel();
        loading = CancellationTokenSource.CreateLinkedTokenSource(Lifetime);
        FetchData(country, loading.Token).ReportingFailures().Detach("The gifts are not shown");
    }

    private async Task FetchData(CountryModel country, CancellationToken ct)
    {
        try
        {
            await CurrentCountryModel.Set(country, ct);
            VipPackages = await Payments.GetAnonymousVipPackages(country.Region, ct);
        }
        catch when (!ct.IsCancellationRequested)
        {
            // Lets the player try again with the same country.
            previousRegion = null;
            throw;
        }
    }

    private async Task BuyAndClose(IPackage package)
    {
        if (await Buy(() => Payments.PurchaseAnonymous(package, Lifetime)) != Outcome.Dropped)
            Close();
    }
}
