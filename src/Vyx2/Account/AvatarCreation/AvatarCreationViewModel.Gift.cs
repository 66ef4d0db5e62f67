using Vyx2.Shops;
using Zephra.Assets;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Account;

public sealed partial class AvatarCreationViewModel
{
    /// <summary>Whether the player can buy a membership as a gift. That is paid on a web page, which the stores of phones do not allow.</summary>
    public bool GiftCertificateFlag { get; }

    /// <summary>The asset key of the pet that comes with the largest gift; empty until it is known.</summary>
    public string PetAssetName { get; private set => SetField(ref field, value); } = "";

    public ICommand GiftVipCommand =>
        field ??= new RelayCommand(() => eventBus.Publish(new OpenGiftVipPurchaseScreenEvent("ui_gift_vip_purchases")), () => GiftCertificateFlag);

    private async Task GetPetImage(IPaymentsController payments)
    {
        var gifts = await payments.GetAnonymousVipPackages(CurrentCountryModel.Value?.Region ?? "", work.Token);
        PetAssetName = gifts.Find(gift => gift.Id == PackageId.GIFT_CERTIFICATE_DIAMOND)?.GetPetPreviewNames().FirstOrDefault() ?? "";
    }
}
