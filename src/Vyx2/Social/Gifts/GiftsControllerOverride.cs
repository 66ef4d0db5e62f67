using Vyx2.Avatars;
using Vyx2.Core;
using Vyx2.Shops;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>Opens the screens for sending and receiving gifts. Each screen can be open only once.</summary>
public sealed class GiftsControllerOverride : GiftsController
{
    private const string Back = nameof(UIConfig.FixedLayers.Back);

    private GiftCenterUI? giftCenter;
    private SendGiftPopup? sendGiftPopup;

    /// <summary>Returns the item as it is in the catalogue, without an owner and in its default colours. Returns null if it does not exist.</summary>
    public static async Task<IItemRelation?> GetItemRelation(string? itemDescriptionId, CancellationToken token)
    {
        if (string.IsNullOrEmpty(itemDescriptionId))
            return null;

        var relations = await Services.Require<IManagedItemDescriptionService>().GetItemRelationsAsync([itemDescriptionId], token);
        return relations.FirstOrDefault(relation => relation.Item.Id == itemDescriptionId);
    }

    /// <summary>Opens the gift centre. If it is open already, it is opened again, because it may be hidden behind a profile.</summary>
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

    /// <summary>Updates the list and the notification badge when a gift has arrived or has been opened.</summary>
    public void UpdateGiftCenter()
    {
        GiftCenterNotificationController.Instance.CheckGiftCenterNotification();
        if (giftCenter.IsAlive() && giftCenter.IsLoaded())
            giftCenter.Reload();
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
