using Vyx2.Avatars;
using Vyx2.Core;
using Vyx2.Shops;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>Opens the screens on a gift's way, each of them once however often it is asked for.</summary>
public sealed class GiftsControllerOverride : GiftsController
{
    private const string Back = nameof(UIConfig.FixedLayers.Back);

    private GiftCenterUI? giftCenter;
    private SendGiftPopup? sendGiftPopup;

    /// <summary>Unowned, in its default colours; null for an item that nobody knows.</summary>
    public static async Task<IItemRelation?> GetItemRelation(string? itemDescriptionId, CancellationToken token)
    {
        if (string.IsNullOrEmpty(itemDescriptionId))
            return null;

        var relations = await Services.Require<IManagedItemDescriptionService>().GetItemRelationsAsync([itemDescriptionId], token);
        return relations.FirstOrDefault(relation => relation.Item.Id == itemDescriptionId);
    }

    /// <summary>One that is open may lie behind the profile from which it is asked for.</summary>
    public override void OpenGiftCenter()
    {
        if (giftCenter.IsAlive())
            giftCenter.Close();
        giftCenter = Managers.UIManager.Open<GiftCenterUI>(Back);
    }

    public override void OpenSendGiftUI(IGiftPayload? payload)
    {
        if (FeatureManager.Instance.TryGetFirstInstanceOf<WardrobeFeature>(out _) && SkeletalAvatarPreview.Instance.OrNull()?.HasInventoryItemsChanged() == true)
        {
            GiftMessages.Show("VYX2_GIFT_ERROR_SAVE_FIRST_TITLE", "VYX2_GIFT_ERROR_SAVE_FIRST");
            return;
        }

        WithReceiver(payload, receiver =>
        {
            if (!sendGiftPopup.IsAlive())
                sendGiftPopup = Managers.UIManager.Open<SendGiftPopup>(Back, parameters: SendGiftPopup.CreateParametersObject(receiver));
        });
    }

    public override void OpenSelectGiftUI(IGiftPayload? payload) => WithReceiver(payload, receiver =>
    {
        CloseSelectGiftUI();
        GiftSelector = new GiftSelectorController(receiver);
    });

    public override void OpenConfirmationPopup(IGiftPayload? payload) => WithReceiver(payload, receiver => Managers.UIManager.Open<ConfirmSendGiftPopup>(
        Back, parameters: ConfirmSendGiftPopup.CreateParametersObject(receiver, payload!.ItemModel as VYXItemRelation, payload.Message)));

    public override void GivenGiftEventReceived() => UpdateGiftCenter();

    /// <summary>For when a gift has come or was opened.</summary>
    public void UpdateGiftCenter()
    {
        GiftCenterNotificationController.Instance.CheckGiftCenterNotification();
        if (giftCenter.IsAlive() && giftCenter.IsLoaded())
            giftCenter.PopulateGiftList(GiftCenterUI.GiftType.New, append: false);
    }

    private static void WithReceiver(IGiftPayload? payload, Action<Profile> open)
    {
        Run().Detach("A gift's receiver is not known");

        async Task Run()
        {
            if (payload is not null && await payload.GetReceiverProfile(CancellationToken.None) is { } receiver)
                open(receiver);
            else
                ProfileMessages.ShowError();
        }
    }
}
