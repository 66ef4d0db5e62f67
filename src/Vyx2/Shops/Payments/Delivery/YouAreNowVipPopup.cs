using Vyx2.Hud;
using Vyx2.Rewards;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Congratulates the player on his purchase. When he closes it, the popup for claiming the bought items opens.</summary>
public sealed class YouAreNowVipPopup : UILoadable
{
    private const int SlotsInARow = 6;

    private List<OfferImages> offerImages = [];
    private int totalDiamond;
    private int totalGlintcoin;

    private ButtonUI ClaimButton => Part<ButtonUI>("now-vip-claim");

    public void SetTitleText(string? text) => Part<TextUI>("now-vip-title").SetText(text);

    /// <param name="text">A localization key, or the text itself if <paramref name="overrideText"/> is true.</param>
    /// <param name="overrideText">Whether <paramref name="text"/> is shown without being translated.</param>
    public void SetBodyText(string text, bool overrideText)
    {
        if (overrideText)
            Part<TextUI>("now-vip-body").SetText(text);
        else
            Part<TextUI>("now-vip-body").SetLocalizeKey(text);
    }

    public void EnableBadge() => UIFactory.CreateVipBadge(Part("now-vip-badge").RectTransform, DontDestroy);

    public void SetCurrencyText(int hard, int soft)
    {
        (totalDiamond, totalGlintcoin) = (hard, soft);
        Part<TextUI>("now-vip-hard").SetText(FormattingUtility.GetFormattedNumber(hard));
        Part<TextUI>("now-vip-soft").SetText(FormattingUtility.GetFormattedNumber(soft));
    }

    /// <summary>Shows the bought items. If there are more items than places, the rest is left out.</summary>
    public void ShowItems(IReadOnlyList<VYXItemRelation> items)
    {
        Part("now-vip-first-row").Visible = items.Count > 0;
        Part("now-vip-second-row").Visible = items.Count > SlotsInARow;
        foreach (var (slot, item) in offerImages.Zip(items))
            slot.Show(item);
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "you_are_vip_popup";
        RegisterDependency<TextAsset>("vip_offer_item", checkForPatches: true);
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        ClaimButton.Clicked += OnCloseButtonClicked;
        offerImages = [.. Enumerable.Range(1, 2 * SlotsInARow).Select(slot => new OfferImages(Part<UILoadable>($"now-vip-item-{slot}")))];
        ShowItems([]);
    }

    /// <summary>Starts the claiming here and not in <see cref="UILoadable.Close"/>, because a logout closes the popup too.</summary>
    private void OnCloseButtonClicked()
    {
        SpecialEffectMovement.Instance.PlayAnimation(ClaimButton.Transform.Position, 0, totalGlintcoin, totalDiamond);
        new PurchasedItemsCollectsHandler().GetCollects(forceUpdate: true);
        Close();
    }
}
