/*
 * Carries a gift's data between the steps of choosing, sending and opening it; each constructor
 * fills only what its step knows. Sender and receiver are held as an id or as a loaded profile,
 * and the asynchronous getters load a missing profile by its id and keep it. Picture key and
 * colours are derived from the item when the payload is built.
 */
using Zephra.Shops;

namespace Zephra.Social;

public sealed class GiftPayload : IGiftPayload
{
    private readonly string? senderProfileId;
    private readonly string? receiverProfileId;
    private Profile? senderProfile;
    private Profile? receiverProfile;

    public GiftPayload(string? giftId, string? senderProfileId, string? receiverProfileId)
    {
        GiftId = giftId;
        this.senderProfileId = senderProfileId;
        this.receiverProfileId = receiverProfileId;
    }

    public GiftPayload(string? giftId, Profile? senderProfile, Profile? receiverProfile)
    {
        GiftId = giftId;
        this.senderProfile = senderProfile;
        this.receiverProfile = receiverProfile;
    }

    public GiftPayload(IItemRelation? itemModel)
    {
        ItemModel = itemModel;
        // The key is the bare file name: "items/hat.png" gives "hat". An item without a snapshot
        // gives null.
        GiftPreviewKey = Path.GetFileNameWithoutExtension((itemModel as IContentWithSnapshot)?.Snapshot);
        GiftPreviewColors = (itemModel as IContentWithColors)?.Colors;
    }

    public GiftPayload(IItemRelation? itemModel, string? message, Profile? receiverProfile)
        : this(itemModel) => (Message, this.receiverProfile) = (message, receiverProfile);

    public GiftPayload(Profile? senderProfile, Profile? receiverProfile, IItemRelation? itemModel, string? message, string? additionalData)
        : this(itemModel, message, receiverProfile) => (this.senderProfile, AdditionalData) = (senderProfile, additionalData);

    public GiftPayload(GiveGiftPayload giveGiftPayload) => GiveGiftPayload = giveGiftPayload;

    /// <summary>
    /// Joins the service's answer to the item that was sent. Receiver and message are not carried
    /// over, so a listener finds them only in the answer.
    /// </summary>
    public GiftPayload(GiveGiftPayload? giveGiftPayload, IItemRelation? itemModel)
        : this(itemModel) => GiveGiftPayload = giveGiftPayload;

    /// <summary>
    /// A loaded profile takes precedence over the stored id.
    /// </summary>
    public string? SenderProfileId => senderProfile is null ? senderProfileId : senderProfile.Id;

    public string? ReceiverProfileId => receiverProfile is null ? receiverProfileId : receiverProfile.Id;

    public string? Message { get; }

    public string? GiftId { get; }

    /// <summary>
    /// Created once per payload: trying again with the same object repeats the id, while a new
    /// payload gets another.
    /// </summary>
    public string SendingId { get; } = Guid.NewGuid().ToString("N");

    public string? AdditionalData { get; }

    public IItemRelation? ItemModel { get; }

    /// <summary>The key of the item's picture. Like the colours below, it is null if the item has none.</summary>
    public string? GiftPreviewKey { get; }

    public IReadOnlyList<Color>? GiftPreviewColors { get; }

    public GiveGiftPayload? GiveGiftPayload { get; }

    /// <summary>
    /// A profile that was found is kept for later calls; a null result is not, so the next call
    /// asks again.
    /// </summary>
    public async Task<Profile?> GetSenderProfile(CancellationToken token) =>
        senderProfile ??= await ProfileManager.Instance.GetProfileFromCacheOrService(senderProfileId, token);

    public async Task<Profile?> GetReceiverProfile(CancellationToken token) =>
        receiverProfile ??= await ProfileManager.Instance.GetProfileFromCacheOrService(receiverProfileId, token);
}
