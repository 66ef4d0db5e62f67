using Vyx2.Account;
using Vyx2.Avatars;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Social;
using Zephra.UI;
using static Vyx2.Avatars.AvatarContentConstants;

namespace Vyx2.Shops;

/// <summary>The package of the running campaign and its things by gender: a year of VIP, or for members the largest top-up.</summary>
public sealed class CampaignWardrobeViewModel : PackageBuyerViewModel
{
    private readonly PaymentsGenderAdapter genderAdapter;
    private readonly IPaymentsService paymentsService;
    private readonly PaymentsGender chosenBefore;
    private readonly IEventBus eventBus;
    private readonly Profile? profile = Current.Profile;
    private readonly RelayCommand buyCommand;
    private readonly RelayCommand resetCommand;
    private CancellationTokenSource? fetch;
    private string gender = GenderGirl;
    private bool resetData = true;

    public CampaignWardrobeViewModel(IPaymentsController paymentsController, IPaymentsService paymentsService, IEventBus eventBus)
        : base(paymentsController)
    {
        genderAdapter = new PaymentsGenderAdapter(paymentsService);
        this.paymentsService = paymentsService;
        chosenBefore = paymentsService.Gender;
        this.eventBus = eventBus;
        buyCommand = new RelayCommand(() => BuyPackage().Detach("A package of the campaign was not bought: " + Package?.Id), () => Package is not null && !ProcessingPurchase);
        resetCommand = new RelayCommand(ResetItemsChanges, () => !ProcessingPurchase);
        UpdateMembership();
        profile?.OnMembershipUpdated += UpdateMembership;
        Listen<SkeletalAvatarPreviewEvent>(eventBus, HandleAvatarPreviewEvent);
    }

    public ICommand BuyCommand => buyCommand;

    public ICommand ResetItemChangesCommand => resetCommand;

    /// <summary>Whose things are shown and ordered. It stays as it is while an order is on its way.</summary>
    public string Gender
    {
        get => gender;
        set
        {
            if (value == gender || ProcessingPurchase)
                return;

            SetField(ref gender, value);
            genderAdapter.SetActiveGender(value);
            FetchCampaignItems();
        }
    }

    /// <summary>With the pets.</summary>
    public IReadOnlyList<VYXItemRelation> BoyCampaignItems { get; private set => SetField(ref field, value); } = [];

    /// <inheritdoc cref="BoyCampaignItems"/>
    public IReadOnlyList<VYXItemRelation> GirlCampaignItems { get; private set => SetField(ref field, value); } = [];

    public IReadOnlyList<VYXItemRelation> BoyPetsItemRelation { get; private set => SetField(ref field, value); } = [];

    public IReadOnlyList<VYXItemRelation> GirlPetsItemRelation { get; private set => SetField(ref field, value); } = [];

    /// <summary>What the player has already, and so does not get again.</summary>
    public IReadOnlyList<VYXItemRelation> OwnedItems { get; private set; } = [];

    /// <summary>Flips with each click.</summary>
    public bool AvatarPreviewClicked { get; private set => SetField(ref field, value); }

    public bool IsVip { get; private set => SetField(ref field, value); }

    /// <summary>Whether the buyer gets the things of both genders.</summary>
    public bool HasBothGender { get; private set => SetField(ref field, value); }

    public IPackage? Package { get; private set => SetField(ref field, value); }

    public bool IsBoy => Gender == GenderBoy;

    public IReadOnlyList<VYXItemRelation> ItemsOfGender => IsBoy ? BoyCampaignItems : GirlCampaignItems;

    public IReadOnlyList<VYXItemRelation> PetsOfGender => IsBoy ? BoyPetsItemRelation : GirlPetsItemRelation;

    /// <summary>All that the buyer gets, each thing once.</summary>
    public IReadOnlyList<VYXItemRelation> OfferedItems => HasBothGender ? [.. GirlCampaignItems.OfType<VyxAvatarItemRelation>(), .. BoyCampaignItems] : ItemsOfGender;

    public static async Task<IReadOnlyList<VYXItemRelation>> GetDescriptions(IPackage package, CancellationToken token)
    {
        List<string> ids = [.. package.GetItems().Select(item => item.ObjectId).OfType<string>()];
        var items = await Services.Require<IManagedItemDescriptionService>().GetItemRelationsFromLookUpAsync(ids, token);
        return [.. items.OfType<VYXItemRelation>().OrderBy(item => ids.IndexOf(item.Item.LookUpId!))];
    }

    public static bool IsFor(VYXItemRelation item, string gender) => item is not VyxAvatarItemRelation worn || worn.IsMeantForGender(gender);

    public CampaignWardrobeViewModel WithContext(WardrobeType type)
    {
        gender = type switch
        {
            WardrobeType.CampaignPreviewBoy => GenderBoy,
            WardrobeType.CampaignPreviewGirl => GenderGirl,
            _ => AvatarGender.GetGender() ?? GenderGirl,
        };
        genderAdapter.SetActiveGender(gender);
        FetchCampaignItems();
        return this;
    }

    public void FetchCampaignItems()
    {
        fetch?.Cancel();
        if (resetData || BoyCampaignItems is [] || GirlCampaignItems is [])
            Fetch((fetch = new CancellationTokenSource()).Token).Detach("The campaign wardrobe stays empty");
    }

    /// <summary>Whoever has only looked at the other things here still gets his own with the next package.</summary>
    public override void Dispose()
    {
        paymentsService.Gender = chosenBefore;
        profile?.OnMembershipUpdated -= UpdateMembership;
        fetch?.Cancel();
        base.Dispose();
    }

    private void UpdateMembership() => IsVip = profile?.IsMember == true;

    private void HandleAvatarPreviewEvent(SkeletalAvatarPreviewEvent e) => AvatarPreviewClicked ^= e.Type == SkeletalAvatarPreviewEventType.Clicked;

    private void ResetItemsChanges()
    {
        resetData = true;
        FetchCampaignItems();
    }

    private async Task Fetch(CancellationToken token)
    {
        try
        {
            var package = await FindPackage(token);
            Package = package;
            buyCommand.RaiseCanExecuteChanged();
            if (package?.GetItems().Any() != true)
            {
                BoyCampaignItems = [];
                GirlCampaignItems = [];
                BoyPetsItemRelation = [];
                GirlPetsItemRelation = [];
                return;
            }

            var items = await GetDescriptions(package, token);
            OwnedItems = await Belongings.FindOwned(items, token);
            (resetData, HasBothGender) = (false, package.AllItemsIncluded());
            ShareOut(HasBothGender ? items : [.. items.Where(item => IsFor(item, Gender))]);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e);
            eventBus.Publish(new GenericErrorPopupEvent());
        }
    }

    private async Task<IPackage?> FindPackage(CancellationToken token) => profile?.IsMember == true
        ? (await Payments.GetTopUps(token)).Find(package => package.Id == PackageId.TOP_UP_DIAMOND)
        : (await Payments.GetVipPackages(token)).Find(package => package.Id == PackageId.VIP_Package_1Y_STAR);

    /// <summary>Where the buyer gets everything, what suits both genders stands only among the boys' things.</summary>
    private void ShareOut(IReadOnlyList<VYXItemRelation> items)
    {
        List<VYXItemRelation> pets = [.. items.Where(item => item is not VyxAvatarItemRelation)];
        eventBus.Publish(new CampaignItemsResetEvent(items));
        if (HasBothGender)
        {
            BoyCampaignItems = [.. items.Where(item => IsFor(item, GenderBoy))];
            GirlCampaignItems = [.. items.Where(item => pets.Contains(item) || (IsFor(item, GenderGirl) && !IsFor(item, GenderBoy)))];
            BoyPetsItemRelation = GirlPetsItemRelation = pets;
        }
        else if (IsBoy)
        {
            (BoyCampaignItems, BoyPetsItemRelation) = (items, pets);
        }
        else
        {
            (GirlCampaignItems, GirlPetsItemRelation) = (items, pets);
        }
    }

    private async Task BuyPackage()
    {
        if (ProcessingPurchase || Package is not { } package)
            return;

        if (profile?.IsGuest() == true)
        {
            // The room closes all screens when it comes back.
            Close();
            VIPUtils.TriggerRegistrationIfRequired(package.Id);
        }
        else if (package is ITopUpPackage { VipOnly: true } && !IsVip)
        {
            eventBus.Publish(new VIPGatingEvent(VIPGatingEventType.VIP_CAN_BUY_DIAMOND_TOPUP));
        }
        else if (await Buy(() => Payments.Purchase(package, Lifetime)) == Outcome.Started)
        {
            Managers.AnalyticsPathManager.TraversePath("vip", "vip_" + package.Id, "client");
            Close();
        }
    }
}
