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

    /// <summary>Seconds to wait for the item. If none arrives, the purchase has failed and later items are not shown here.</summary>
    private const double Patience = 15;

    private static readonly StaticState<double> ExpectedUntil = new(() => double.NegativeInfinity);

    /// <summary>Call this before the purchase, so that the next item from the room's server is shown in this popup.</summary>
    public static void Expect() => ExpectedUntil.Value = App.Clock.RealTime + Patience;

    /// <param name="inventoryId">Inventory id of the item that the player has just received.</param>
    public static void ShowIfExpected(string? inventoryId)
    {
        if (App.Clock.RealTime > ExpectedUntil.Value || inventoryId is null)
            return;

        ExpectedUntil.Value = double.NegativeInfinity;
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
            Managers.UIManager.Open<SurprisePopup>(nameof(UIConfig.FixedLayers.Front), parameters: new() { [ItemKey] = item });
    }
}
