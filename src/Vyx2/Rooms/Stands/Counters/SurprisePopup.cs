using Engine.Animation;
using Vyx2.Rewards;
using Vyx2.Shops;
using Zephra.Account;
using Zephra.Net;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>Shows the item that the player got from a stand that sells random items.</summary>
public sealed class SurprisePopup : UILoadable
{
    private const string ItemKey = "item";

    /// <summary>Seconds to wait for the item. If none arrives, the inventory tells whether it was bought.</summary>
    private const double Patience = 15;

    private static readonly StaticState<double> ExpectedUntil = new(() => double.NegativeInfinity);

    /// <summary>Call this before the purchase, so that the next item from the room's server is shown in this popup.</summary>
    public static void Expect()
    {
        ExpectedUntil.Value = App.Clock.RealTime + Patience;
        FindOut(ExpectedUntil.Value, DataModels.Get<UserSession>().CancellationToken).Detach("Nobody knows what has become of a surprise");
    }

    /// <summary>Call this when the room's server has refused the purchase.</summary>
    public static void ExpectNothing() => ExpectedUntil.Value = double.NegativeInfinity;

    /// <param name="inventoryId">Inventory id of the item that the player has just received.</param>
    public static void ShowIfExpected(string? inventoryId)
    {
        if (App.Clock.RealTime > ExpectedUntil.Value || inventoryId is null)
            return;

        ExpectNothing();
        Unveil(inventoryId, DataModels.Get<UserSession>().CancellationToken).Detach("A surprise was not unveiled");
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "surprise_popup";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        var item = (VYXItemRelation)Parameters![ItemKey]!;
        Part<TextUI>("surprise-name").SetText(item.DisplayName());
        Part<VYX2GameContentSnapshotUI>("surprise-thing").Show(item);
        Part("surprise-rays").SceneObject.AddComponent<Animator>().Controller = App.Resources.Load<AnimatorController>("config/animators/turning_rays");
        OpenGiftPopupBase.LoadParticles(OpenGiftPopupBase.BurstParticleKey, Part("surprise-burst").Transform, play: true, Lifetime)
            .Detach("There is no confetti for a surprise");
        this.OnClick("surprise-hooray", Close);
    }

    private static async Task Unveil(string inventoryId, CancellationToken token)
    {
        var inventory = Services.Require<IManagedInventoryService>();
        var found = await inventory.GetSpecificInventoryItemsAsync(ServiceHelper.CurrentProfileId!, [inventoryId], null, token);
        if (found is [VYXItemRelation item, ..])
            Unveil(item);
    }

    private static void Unveil(VYXItemRelation item) =>
        Managers.UIManager.Open<SurprisePopup>(nameof(UIConfig.FixedLayers.Front), parameters: new() { [ItemKey] = item });

    /// <summary>The room's connection may end after the purchase and before its answer. Then the player still learns what came, or that nothing was bought.</summary>
    private static async Task FindOut(double end, CancellationToken token)
    {
        var before = (await Belongings.GetOwned(token)).ToDictionary(item => item.InventoryId!, CountOf);
        await App.Loop.Until(() => ExpectedUntil.Value != end || App.Clock.RealTime > end, token);
        if (ExpectedUntil.Value != end)
            return;

        ExpectNothing();
        await Retry.UntilAnswered(() => Services.Require<IManagedInventoryService>().TryReloadCachedInventory(ServiceHelper.CurrentProfileId!, gameId: null, token), token);
        await App.Loop.Until(() => !WayBack.IsUnderWay, token);
        if ((await Belongings.GetOwned(token)).OfType<CarriableItemRelation>().FirstOrDefault(item => CountOf(item) > before.GetValueOrDefault(item.InventoryId!)) is { } thing)
            Unveil(thing);
        else
            GenericNotificationPopup.Open("VYX2_STAND_SURPRISE_NOT_BOUGHT", formatItems: null, timeToExist: 0f, closeOnClickOutside: true);

        static uint CountOf(VYXItemRelation item) => item.InventoryRelation?.Count ?? 1;
    }
}
