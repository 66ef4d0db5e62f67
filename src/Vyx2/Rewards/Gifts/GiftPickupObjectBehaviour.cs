/*
 * Leads a gift prop from its model to its popup. OnCreated hides the prop while ReadModel waits
 * for the model; SetupGift then stores the gift with its reward and, once a box picture is loaded
 * or none is needed, SetItemAppearance decides whether the prop shows. Clicks create the popup or
 * show the one created before, and its closing hides the prop when no pickups are left. The later
 * steps rely on SetupGift having set giftData and reward together.
 */
using Engine.Drawing;
using Engine.Particles;
using Vyx2.Hud;
using Vyx2.Rooms;
using Zephra.Assets;
using Zephra.Rewards;

namespace Vyx2.Rewards;

/// <summary>A gift in a room that is opened in a popup. The prop itself contains the reward.</summary>
public sealed class GiftPickupObjectBehaviour : RoomObjectBehaviour
{
    private GiftPickupConfig.GiftPickupItem? giftData;
    private Reward? reward;
    private GenericItemsCollectsHandler? collectsHandler;
    private PickupModel? propModel;
    private GiftPickupPopup? popup;
    private IAssetLoader<Sprite>? textureLoader;

    public SpriteRenderer? ItemMeshRenderer { get; set; }

    /// <summary>The shadow under gifts for members.</summary>
    public SceneObject? BigShadow { get; set; }

    public SceneObject? SmallShadow { get; set; }

    public ParticleSystem? ActiveParticle { get; set; }

    public void SetupGift(GiftPickupConfig.GiftPickupItem gift, Reward giftReward, GenericItemsCollectsHandler? handler)
    {
        giftData = gift;
        reward = giftReward;
        collectsHandler = handler;
        if (giftReward.State == TimeLimitedRewardsState.Active)
        {
            ActiveParticle?.SceneObject.SetActive(true);
            ActiveParticle?.Play();
        }

        // With no picture to wait for, the appearance is settled at once; otherwise ShowBox does
        // it after loading, so the prop does not appear with the wrong box.
        if (gift.WorldGiftBoxSprite.Length == 0)
        {
            SetItemAppearance();
            return;
        }

        // A loader for the same picture is kept unless it failed; any other is disposed before its
        // replacement is stored, as Release disposes just the current one.
        if (textureLoader?.Key != gift.WorldGiftBoxSprite || textureLoader.Status == AssetLoaderStatus.Failed)
        {
            textureLoader?.Dispose();
            textureLoader = Managers.AssetManager.LoadAssetAsync<Sprite>(gift.WorldGiftBoxSprite);
        }

        textureLoader.Completed += ShowBox;
    }

    public override void OnObjectClicked()
    {
        if (giftData is null || reward is null)
            return;

        // While LoadAction is set, the popup is created but not shown (showAtStart is false); a
        // call without it shows that popup.
        if (LoadAction)
        {
            popup = UIFactory.CreateGiftPickupPopup(giftData, reward, propModel, collectsHandler, isTimeLimitedReward: true, showAtStart: false, null);
            popup.Closed += _ => HideWhenCollected();
        }
        else if (popup.IsAlive())
            ShowGiftPickupPopup(popup).Detach("A gift could not be opened");
    }

    protected override void OnCreated() => ReadModel().Detach("GiftPickupObjectBehaviour failed");

    protected override void Release()
    {
        textureLoader?.Dispose();
        base.Release();
    }

    private async Task ReadModel()
    {
        ActiveParticle?.SceneObject.SetActive(false);
        SceneObject.SetActive(false);
        await App.Loop.Until(() => this.Get<RoomProp>()?.Model is not null, Lifetime);
        propModel = this.Get<RoomProp>()!.Model as PickupModel;
        // SetupGift overwrites the handler, so the current one is passed back in. A model of
        // another type, or one without gift or reward, leaves the prop hidden.
        if (propModel is { GiftPickupItemData: { } gift, PickUpRewardData: { } giftReward })
            SetupGift(gift, giftReward, collectsHandler);
    }

    private void HideWhenCollected()
    {
        // The popup can outlive the prop, so the prop is checked before it is touched.
        if (this.IsAlive() && reward!.PickupsLeft() <= 0)
            SceneObject.SetActive(false);
    }

    private void ShowBox(IAssetLoader<Sprite> loaded)
    {
        // Without a picture the visibility is left as it is: a prop that ReadModel has hidden
        // stays hidden.
        if (loaded.Result is not { } box)
        {
            Report.Error($"Loading {loaded.Key} failed! + {loaded.ErrorMessage}");
            return;
        }

        ItemMeshRenderer?.Sprite = box;
        SetItemAppearance();
    }

    private void SetItemAppearance()
    {
        BigShadow?.SetActive(reward!.IsForMembers());
        SmallShadow?.SetActive(!reward!.IsForMembers());
        // An active gift is hidden by its id: "xmas_gift_00" disappears once collected, while an
        // id without "xmas" is not stored in CollectedGifts and stays visible. A gift not yet
        // active depends on the reward's own counts, and any other state hides the prop.
        SceneObject.SetActive(reward!.State switch
        {
            TimeLimitedRewardsState.Active => CollectedGifts.ShouldGiftBeAvailable(giftData!.GiftId),
            TimeLimitedRewardsState.NotYetActive => reward.IsDaily() ? reward.PickupsLeft() > 0 : reward.Progress == 0,
            _ => false,
        });
    }

    private async Task ShowGiftPickupPopup(GiftPickupPopup prepared)
    {
        // The wait takes no token: the end of the prop is one of its outcomes, so that the
        // prepared popup can still be closed below.
        await App.Loop.Until(() => !this.IsAlive() || !prepared.IsAlive() || prepared.IsLoaded() || prepared.IsFailed());
        if (prepared.IsFailed())
        {
            Report.Error("giftPickupPopup loadable from GiftPickupObjectBehaviour failed to load");
        }
        else if (!this.IsAlive() || !prepared.IsAlive())
        {
            prepared.Close();
        }
        else
        {
            prepared.Show(withTransition: true);
            if (reward!.IsLockedForPlayer())
                reward!.ReportVipOffer();
        }
    }
}
