/*
 * Fills one row from its view model in two stages. SetModel first writes what is known at once,
 * which is the texts, the look and the amounts. It then binds handlers for the sender, the prize
 * and the claim state, since a profile or prize may arrive after the row is shown. Those handlers
 * replace texts that ShowTexts has written, and they read the model from the entry field, so that
 * field has to be set before they run.
 */
using System.Globalization;
using Engine.Drawing;
using Engine.Text;
using Engine.UI;
using Vyx2.Shops;
using Vyx2.Social;
using Zephra.Assets;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Rewards;

/// <summary>A row of the reward centre. When it is claimed, its reward flies to the counters and the row disappears.</summary>
public sealed class RewardCenterRenderer : ZephraItemRenderer<RewardCenterRendererViewModel>
{
    private RewardCenterRendererViewModel entry = null!;

    [Authored]
    private Button ClaimButton { get; set; } = null!;

    /// <summary>Decoration that is shown only on rewards for members.</summary>
    [Authored]
    private List<SceneObject> VipLook { get; set; } = [];

    [Authored]
    private Image Icon { get; set; } = null!;

    [Authored]
    private Image SubIcon { get; set; } = null!;

    [Authored]
    private TemplateLocalize HeaderLocalizer { get; set; } = null!;

    [Authored]
    private TemplateLocalize BodyLocalizer { get; set; } = null!;

    [Authored]
    private TemplateLocalize NumberOfChildrenLocalizer { get; set; } = null!;

    [Authored]
    private RewardAmounts Amounts { get; set; } = null!;

    [Authored]
    private SnapshotController ItemSnapshot { get; set; } = null!;

    [Authored]
    private AvatarSnapshot SenderSnapshot { get; set; } = null!;

    public override void SetModel(RewardCenterRendererViewModel model)
    {
        base.SetModel(model);
        entry = model;
        SceneObject.SetActive(model.ClaimState != CollectState.Claimed);
        ShowTexts();
        VipLook.ForEach(part => part.SetActive(model.Look.IsVIP));
        Show(SubIcon, model.Look.SubIcon);
        // Sum turns the single model into a ClaimedReward. The amounts are written without group
        // separators, so 1500 becomes "1500".
        Amounts.Show(ClaimedReward.Sum([model]), amount => amount.ToString(CultureInfo.InvariantCulture));
        Bind(ClaimButton).To(model.ClaimRewardCommand).WithParameterGetter(() => model);
        Bind(nameof(model.SenderProfile)).To(ChoosePicture);
        Bind(nameof(model.Prize)).To(ShowPrize);
        Bind(nameof(model.ClaimState)).To(ShowState);
    }

    private static void Show(Image image, Sprite? sprite)
    {
        image.SceneObject.SetActive(sprite is not null);
        image.Sprite = sprite;
    }

    private void ShowTexts()
    {
        HeaderLocalizer.SetKeyAndFormat(entry.Look.TitleLocale);
        BodyLocalizer.SetKeyAndFormat(entry.Look.BodyLocale, entry.Look.BodyNamesCoins ? FormattingUtility.GetFormattedNumber(entry.SoftCurrencyReward) : GreetingName());
        BodyLocalizer.SceneObject.SetActive(entry.Look.BodyLocale.Length > 0);
        // Only a row for a whole type gets a ChildCount; items and single grants keep 0. The
        // counter therefore needs a group of at least two grants.
        NumberOfChildrenLocalizer.SceneObject.SetActive(entry.ChildCount > 1 && entry.Look.CounterLocale.Length > 0);
        NumberOfChildrenLocalizer.SetKeyAndFormat(entry.Look.CounterLocale, FormattingUtility.GetFormattedNumber(entry.ChildCount));
    }

    private void ShowPrize()
    {
        // Until the prize is loaded, the texts from ShowTexts stay.
        if (entry.Prize is not { } prize)
            return;

        HeaderLocalizer.Key = BodyLocalizer.Key = null;
        HeaderLocalizer.SetValue(prize.Honour);
        BodyLocalizer.SetValue(prize.Work);
        // ShowTexts hides the body if the look has no BodyLocale, so it is switched on again here.
        BodyLocalizer.SceneObject.SetActive(true);
    }

    private string GreetingName() => GreetingConstants.NameOf(entry.SubType ?? "");

    private void ChoosePicture()
    {
        // The look's icon fills the gap until a sender is loaded, then gives way to the snapshot.
        // An item row does not use it, even if the item has no picture.
        Show(Icon, entry is { ItemCollect: null, SenderProfile: null } ? entry.Look.Icon : null);
        SenderSnapshot.SceneObject.SetActive(entry.SenderProfile is not null);
        if (entry.ItemCollect?.ItemSnapshot is { Length: > 0 } picture)
            ItemSnapshot.LoadSnapshot(picture, entry.ItemCollect.ItemColor);
        else
            ItemSnapshot.Reset();

        if (entry.SenderProfile is not { } sender)
            return;

        // A profile without a name shows the text for USER_DELETED. Otherwise the key is cleared
        // and the name is written as a literal value, escaped so that markup in it is not applied.
        HeaderLocalizer.Key = string.IsNullOrEmpty(sender.Name) ? "USER_DELETED" : null;
        if (HeaderLocalizer.Key is null)
            HeaderLocalizer.SetValue(RichText.Escape(sender.Name));
        SenderSnapshot.Show(sender);
    }

    private void ShowState()
    {
        ClaimButton.IsInteractable = entry.ClaimState == CollectState.Claimable;
        // A row that was already claimed in SetModel is inactive by now, so its reward does not
        // fly again.
        if (entry.ClaimState != CollectState.Claimed || !SceneObject.ActiveSelf)
            return;

        SpecialEffectMovement.Instance.PlayAnimation(ClaimButton.Transform.Position, entry.XpReward, entry.SoftCurrencyReward, entry.HardCurrencyReward);
        SceneObject.SetActive(false);
    }
}
