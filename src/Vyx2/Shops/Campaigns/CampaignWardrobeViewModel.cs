/*
 * Loads the campaign's package, divides its items by gender and runs the purchase. WithContext
 * sets the first gender and starts a load; Fetch then finds the package, looks up its items and
 * the owned ones, and ShareOut fills the lists that the view reads. A change of Gender loads again
 * only while a list is empty or a reset is pending. Each call of FetchCampaignItems cancels the
 * load before it. The payments service is told the shown gender meanwhile, so Dispose has to run
 * to give it back the earlier one.
 */
using Vyx2.Account;
using Vyx2.Avatars;
using Zephra.Account;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Social;
using Zephra.UI;
using static Vyx2.Avatars.AvatarContentConstants;

namespace Vyx2.Shops;

/// <summary>The running campaign's package and its items for each gender: a year of VIP, or the largest top-up for members.</summary>
public sealed class CampaignWardrobeViewModel : PackageBuyerViewModel
{
    private readonly PaymentsGenderAdapter genderAdapter;
    private readonly IPaymentsService paymentsService;
    /// <summary>
    /// Has to be read before the first SetActiveGender call, or Dispose could restore the wrong
    /// gender.
    /// </summary>
    private readonly PaymentsGender chosenBefore;
    private readonly IEventBus eventBus;
    private readonly IVIPGatingController gates;
    private readonly Profile? profile = Current.Profile;
    private readonly RelayCommand buyCommand;
    private readonly RelayCommand resetCommand;
    private CancellationTokenSource? fetch;
    private string gender = GenderGirl;
    /// <summary>
    /// Forces a load even if both lists have items. Only a load that found items clears it, so
    /// after a failed first load or an empty package the next call tries again.
    /// </summary>
    private bool resetData = true;

    public CampaignWardrobeViewModel(IPaymentsController paymentsController, IPaymentsService paymentsService, IEventBus eventBus, IVIPGatingController gates)
        : base(paymentsController)
    {
        genderAdapter = new PaymentsGenderAdapter(paymentsService);
        this.paymentsService = paymentsService;
        chosenBefore = paymentsService.Gender;
        (this.eventBus, this.gates) = (eventBus, gates);
        // Both lambdas read Package when they run, so the command follows later loads. Fetch has
        // to raise CanExecuteChanged after setting Package, or the button would keep its old
        // state.
        buyCommand = new RelayCommand(() => BuyPackage().Detach("A package of the campaign was not bought: " + Package?.Id), () => Package is not null && !ProcessingPurchase);
        resetCommand = new RelayCommand(ResetItemsChanges, () => !ProcessingPurchase);
        UpdateMembership();
        Listen<MembershipEvent>(eventBus, _ => UpdateMembership());
        Listen<SkeletalAvatarPreviewEvent>(eventBus, HandleAvatarPreviewEvent);
    }

    public ICommand BuyCommand => buyCommand;

    public ICommand ResetItemChangesCommand => resetCommand;

    /// <summary>The gender whose items are shown and ordered. It cannot change while a purchase is being processed.</summary>
    public string Gender
    {
        get => gender;
        // The field is set before the load starts, because Fetch filters by Gender and ShareOut
        // picks the list to fill by it.
        set
        {
            if (value == gender || ProcessingPurchase)
                return;

            SetField(ref gender, value);
            genderAdapter.SetActiveGender(value);
            FetchCampaignItems();
        }
    }

    /// <summary>The campaign's items for boys, including the pets.</summary>
    public IReadOnlyList<VYXItemRelation> BoyCampaignItems { get; private set => SetField(ref field, value); } = [];

    /// <summary>The campaign's items for girls, including the pets.</summary>
    public IReadOnlyList<VYXItemRelation> GirlCampaignItems { get; private set => SetField(ref field, value); } = [];

    public IReadOnlyList<VYXItemRelation> BoyPetsItemRelation { get; private set => SetField(ref field, value); } = [];

    public IReadOnlyList<VYXItemRelation> GirlPetsItemRelation { get; private set => SetField(ref field, value); } = [];

    /// <summary>The items of the campaign that the player already owns and does not get again.</summary>
    public IReadOnlyList<VYXItemRelation> OwnedItems { get; private set; } = [];

    /// <summary>Changes between true and false with each click on the avatar.</summary>
    public bool AvatarPreviewClicked { get; private set => SetField(ref field, value); }

    public bool IsVip { get; private set => SetField(ref field, value); }

    /// <summary>Whether the buyer gets the items of both genders.</summary>
    public bool HasBothGender { get; private set => SetField(ref field, value); }

    public IPackage? Package { get; private set => SetField(ref field, value); }

    public bool IsBoy => Gender == GenderBoy;

    public IReadOnlyList<VYXItemRelation> ItemsOfGender => IsBoy ? BoyCampaignItems : GirlCampaignItems;

    public IReadOnlyList<VYXItemRelation> PetsOfGender => IsBoy ? BoyPetsItemRelation : GirlPetsItemRelation;

    /// <summary>All items that the buyer gets, each of them once.</summary>
    public IReadOnlyList<VYXItemRelation> OfferedItems => HasBothGender ? [.. GirlCampaignItems.OfType<VyxAvatarItemRelation>(), .. BoyCampaignItems] : ItemsOfGender;

    /// <summary>
    /// Looks up the package's items and puts them back into the package's order: for ids a, b, c
    /// and an answer of c, a the result is a, c. Items without an ObjectId and relations of other
    /// types are left out.
    /// </summary>
    public static async Task<IReadOnlyList<VYXItemRelation>> GetDescriptions(IPackage package, CancellationToken token)
    {
        List<string> ids = [.. package.GetItems().Select(item => item.ObjectId).OfType<string>()];
        var items = await Services.Require<IManagedItemDescriptionService>().GetItemRelationsFromLookUpAsync(ids, token);
        return [.. items.OfType<VYXItemRelation>().OrderBy(item => ids.IndexOf(item.Item.LookUpId!))];
    }

    /// <summary>
    /// Items that are not worn on the avatar, such as pets, suit both genders.
    /// </summary>
    public static bool IsFor(VYXItemRelation item, string gender) => item is not VyxAvatarItemRelation worn || worn.IsMeantForGender(gender);

    public CampaignWardrobeViewModel WithContext(WardrobeType type)
    {
        // Sets the field and not the property: the setter returns early if the value is unchanged,
        // so for girls, the initial value, it would neither inform the payments service nor load
        // anything. An unknown avatar gender counts as girl.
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
        // If the package has items for one gender only, the first switch to the other gender
        // loads, since its list is empty. Switching back finds both lists filled and loads
        // nothing.
        if (resetData || BoyCampaignItems is [] || GirlCampaignItems is [])
            Fetch((fetch = new CancellationTokenSource()).Token).Detach("The campaign wardrobe stays empty");
    }

    /// <summary>Restores the gender chosen before, so that looking at the other gender's items does not change the next package.</summary>
    public override void Dispose()
    {
        paymentsService.Gender = chosenBefore;
        // Stops a running load, so that it does not go on filling a closed screen.
        fetch?.Cancel();
        base.Dispose();
    }

    /// <summary>
    /// Without a profile the player counts as no member.
    /// </summary>
    private void UpdateMembership() => IsVip = profile?.IsMember == true;

    /// <summary>
    /// A click is XOR with true and flips the value; other event types are XOR with false and leave
    /// it.
    /// </summary>
    private void HandleAvatarPreviewEvent(SkeletalAvatarPreviewEvent e) => AvatarPreviewClicked ^= e.Type == SkeletalAvatarPreviewEventType.Clicked;

    private void ResetItemsChanges()
    {
        // The lists are still filled at this point, so without the flag FetchCampaignItems would
        // load nothing.
        resetData = true;
        FetchCampaignItems();
    }

    private async Task Fetch(CancellationToken token)
    {
        try
        {
            var package = await FindPackage(token);
            // Set before the items are looked up, so the package can already be bought while they
            // load, and also if the lookup fails.
            Package = package;
            buyCommand.RaiseCanExecuteChanged();
            // True for a missing package as well as for one without items. The lists are emptied,
            // and resetData stays as it is.
            if (package?.GetItems().Any() != true)
            {
                BoyCampaignItems = [];
                GirlCampaignItems = [];
                BoyPetsItemRelation = [];
                GirlPetsItemRelation = [];
                return;
            }

            var items = await GetDescriptions(package, token);
            // OwnedItems raises no change of its own, so it has to be filled before ShareOut sets
            // the lists, whose changes make the view read it.
            OwnedItems = await Belongings.FindOwned(items, token);
            (resetData, HasBothGender) = (false, package.AllItemsIncluded());
            ShareOut(HasBothGender ? items : [.. items.Where(item => IsFor(item, Gender))]);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            // Reached by real failures only. Cancelling is a normal end here, by a newer load or
            // by Dispose, and shows no popup.
            Report.Exception(e);
            eventBus.Publish(new GenericErrorPopupEvent());
        }
    }

    /// <summary>
    /// Gives null if the list for the player's membership does not contain the wanted package;
    /// Fetch then empties the lists.
    /// </summary>
    private async Task<IPackage?> FindPackage(CancellationToken token) => profile?.IsMember == true
        ? (await Payments.GetTopUps(token)).Find(package => package.Id == PackageId.TOP_UP_DIAMOND)
        : (await Payments.GetVipPackages(token)).Find(package => package.Id == PackageId.VIP_Package_1Y_STAR);

    /// <summary>Divides the items by gender. If the buyer gets all, those that suit both genders are listed only for boys.</summary>
    private void ShareOut(IReadOnlyList<VYXItemRelation> items)
    {
        List<VYXItemRelation> pets = [.. items.Where(item => item is not VyxAvatarItemRelation)];
        // Published before the lists are set, so a receiver has to use the items of the event: the
        // lists may still hold the previous ones.
        eventBus.Publish(new CampaignItemsResetEvent(items));
        if (HasBothGender)
        {
            BoyCampaignItems = [.. items.Where(item => IsFor(item, GenderBoy))];
            // A girls' dress goes here, a hat for both genders only to the boys, and a pet to both
            // lists. Pets are thus the only overlap, which is why OfferedItems leaves them out of
            // the girls' part.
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

    /// <summary>
    /// Checks the command's conditions again, then takes one of three ways: registration if the
    /// account gate is shut, a notice if a top-up for VIPs only is not allowed, or the purchase.
    /// After the notice, or if the purchase does not start, the screen stays open.
    /// </summary>
    private async Task BuyPackage()
    {
        if (ProcessingPurchase || Package is not { } package)
            return;

        if (!AccountGate.IsOpen(Wish.Buy))
        {
            // This screen must close first: the room closes all open screens when it returns, and would close the registration too.
            Close();
            VIPUtils.TriggerRegistrationIfRequired(package.Id);
        }
        else if (package is ITopUpPackage { VipOnly: true } && !gates.ConditionsMet(VIPGatingEventType.VIP_CAN_BUY_DIAMOND_TOPUP))
        {
            gates.NotifyConditionsNotMet(VIPGatingEventType.VIP_CAN_BUY_DIAMOND_TOPUP);
        }
        else if (await Buy(() => Payments.Purchase(package, Lifetime)) == Outcome.Started)
        {
            Managers.AnalyticsPathManager.TraversePath("vip", "vip_" + package.Id, "client");
            Close();
        }
    }
}
