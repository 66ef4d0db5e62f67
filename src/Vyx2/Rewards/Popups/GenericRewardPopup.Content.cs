/*
 * Fills the reward popup with texts, amounts and a picture, as the type and content of the reward
 * demand. FindTexts runs first, from SetupComponents, and hides the optional parts. Fill runs once
 * the layout of the picture has loaded or failed, and shows again only what the reward brings.
 * Texts and amounts are looked up in the popup, pictures in the separate layout held in content; a
 * part that is not found is null and is skipped. The general picture and the descriptions of
 * prizes arrive later than the rest.
 */
using System.Globalization;
using Engine.Animation;
using Engine.Drawing;
using Vyx2.Creations;
using Vyx2.Shops;
using Zephra.Account;
using Zephra.Assets;
using Zephra.Rewards;
using Zephra.UI;
using static Vyx2.Rewards.GenericRewardPopupType;

namespace Vyx2.Rewards;

public sealed partial class GenericRewardPopup
{
    private const string GeneralTitle = "VYX2_GENERALGIFT";
    private const string PlainImage = "65882d4c-9882-4362-80d2-d58e044df723";
    private const string DynamicImage = "01c87d87-3d94-4852-b220-225d19da0c11";
    private const string ItemContainer = "834b0a08-e6c5-4eb0-a152-36a3341733fc";
    private const string Title = "0c0b3b9b-78a8-4b40-af77-7e10d18516dc";
    private const string Description = "f48379bc-2e95-4393-81bb-4d6a082207de";
    private const string SecondDescription = "0ad0f8d8-fd58-4408-9b15-22a0aaf35703";
    private const string Coins = "331d4da0-d021-46c9-8ebf-81b0c64353d1";
    private const string CoinsAmount = "32ac3796-646e-48ea-a0f3-9c4c6bf59184";
    private const string Diamonds = "7100118a-fe6e-4a24-b5fb-30109381e4ce";
    private const string DiamondsAmount = "54a0cfd9-21cd-403e-9267-486fac332b8e";
    private const string Fame = "9b9b622f-018f-45b1-9879-9ffca9123b4d";
    private const string FameAmount = "1cccb12a-1d97-4c2f-9507-c6c094d07738";

    /// <summary>
    /// Null until OnConfigLoaded opens the layout for the type of the reward, so ShowPicture finds
    /// nothing before that.
    /// </summary>
    private UILoadable? content;
    /// <summary>
    /// Set only by LoadGeneralImage, and released in OnDisposed together with the config.
    /// </summary>
    private IAssetLoader<Sprite>? spriteLoader;
    private TextUI? title;
    private TextUI? description;
    private TextUI? secondDescription;
    private Amount glintCoins;
    private Amount diamonds;
    private Amount fame;

    /// <summary>
    /// Gives null for zero or less, which makes Amount.Show hide the container: 50 becomes "50",
    /// but 0 hides the row.
    /// </summary>
    private static string? Plain(int amount) => amount > 0 ? amount.ToString(CultureInfo.InvariantCulture) : null;

    /// <summary>
    /// Only a missing amount gives null here. Unlike in Plain, a zero still goes through the
    /// formatter.
    /// </summary>
    private static string? Formatted(float? amount) => amount is { } number ? FormattingUtility.GetFormattedNumber(number) : null;

    /// <summary>
    /// The first entry with this id wins. Without a match the result is null, which ShowItemOrFail
    /// answers with an error popup.
    /// </summary>
    private static WeeklyRewards? EntryOf(RewardConfig config, string? lookUpId) => config.WeeklyRewards.Find(entry => entry.ItemLookUpID == lookUpId);

    /// <summary>
    /// Makes the text visible as well, because FindTexts has hidden the descriptions.
    /// </summary>
    private static void ShowKey(TextUI? text, string key, params object?[] formatItems)
    {
        text?.Visible = true;
        text?.SetLocalizeKey(key, formatItems.Length > 0 ? formatItems : null);
    }

    private void FindTexts()
    {
        title = GetComponentById<TextUI>(Title);
        description = GetComponentById<TextUI>(Description);
        secondDescription = GetComponentById<TextUI>(SecondDescription);
        glintCoins = new(GetComponentById<ContainerUI>(Coins), GetComponentById<TextUI>(CoinsAmount));
        diamonds = new(GetComponentById<ContainerUI>(Diamonds), GetComponentById<TextUI>(DiamondsAmount));
        fame = new(GetComponentById<ContainerUI>(Fame), GetComponentById<TextUI>(FameAmount));
        // Fill shows only the parts it has a value for, so anything not hidden here would stay on
        // screen with the text of the layout. The title is left out because it is not optional.
        foreach (var part in (UIBase?[])[description, secondDescription, glintCoins.Container, diamonds.Container, fame.Container])
            part?.Visible = false;
    }

    private void Fill(RewardConfig config)
    {
        switch (AllData.Type)
        {
            case reward_welcome:
                SetTitle("VYX2_WELCOME_POPUP");
                // The content is the amount as text and is shown as it stands. OnClickedClaim
                // parses the same text for the animation.
                glintCoins.Show(AllData.Content as string);
                break;
            case reward_daily:
                SetTitle("VYX2_DAILYBONUS");
                var daily = AllData.Content as IProgressionCollect;
                // Zero coins are shown as "0", while zero fame hides its container, because only
                // the fame goes through Plain. If the content is of another kind, both are hidden.
                glintCoins.Show(daily?.SoftCurrencyReward.ToString(CultureInfo.InvariantCulture));
                fame.Show(Plain(daily?.XpReward ?? 0));
                break;
            case reward_weekly:
                ShowItemOrFail("VYX2_WEEKLYGIFT", EntryOf(config, (AllData.Content as IItemCollect)?.ItemTemplateLookupId));
                break;
            case general_reward or competition_reward:
                SetupGeneralGiftData(config);
                break;
            // The guard keeps an achievement with other content out of ShowAchievement, which
            // needs the key.
            case achievement when AllData.Content is AchievementKey key:
                ShowAchievement(key);
                break;
            case redeem_code:
                SetupRedeemText();
                break;
        }

        // Hides the row of amounts if it is empty, because it would leave a gap between the texts.
        if (this.IsAlive())
            GetComponentById("reward-amounts")?.Visible = new[] { glintCoins, diamonds, fame }.Any(amount => amount.Container?.Visible == true);
    }

    private void SetTitle(string key)
    {
        title?.SetLocalizeKey(key);
    }

    private void SetupRedeemText()
    {
        SetTitle("VYX2_GIFTS_YOURGIFT");
        glintCoins.Show(Formatted(Redeemed("SoftCurrency")));
        diamonds.Show(Formatted(Redeemed("HardCurrency")));
        // The days of VIP have no counter of their own, so they appear as a sentence, and only if
        // the code contains them.
        if (Formatted(Redeemed("DaysVip")) is { } days)
            ShowKey(secondDescription, "VYX2_WELCOME_OFFER_DAYS", days);
    }

    private void SetupGeneralGiftData(RewardConfig config)
    {
        var title = AllData.Type == competition_reward ? "VYX2_COMPETITION_POPUP_YOUWON" : GeneralTitle;
        SetTitle(title);
        // The order of the cases matters for strings. A claimable string is taken for an item id,
        // even if the config does not know it, and then ends in the error popup. A string that is
        // not claimable is an id only if the config has an entry for it; otherwise it is shown as
        // the message itself.
        switch (AllData.Content)
        {
            case IProgressionCollect collect when AllData.Claimable:
                LoadGeneralImage();
                glintCoins.Show(Plain(collect.SoftCurrencyReward));
                diamonds.Show(Plain(collect.HardCurrencyReward));
                fame.Show(Plain(collect.XpReward));
                // The descriptions need requests, so they are filled in afterwards and the amounts
                // do not wait for them.
                if (AllData.Type == competition_reward)
                    DescribePrizes(collect).Detach("A prize does not say what it is for");
                break;
            case IItemCollect item when AllData.Claimable:
                ShowItemOrFail(title, EntryOf(config, item.ItemTemplateLookupId));
                break;
            case string { Length: > 0 } lookUpId when AllData.Claimable || EntryOf(config, lookUpId) is not null:
                ShowItemOrFail(title, EntryOf(config, lookUpId));
                break;
            case string { Length: > 0 } text:
                LoadGeneralImage();
                description?.Visible = true;
                description?.SetText(text);
                break;
        }
    }

    private async Task DescribePrizes(IProgressionCollect collect)
    {
        // WhenAll keeps the order of the children, and OfType then drops those for which no prize
        // was found.
        var found = await Task.WhenAll(collect.Children.Select(reward => CompetitionPrize.Find(reward, DataModels.Get<UserSession>().CancellationToken)));
        var prizes = found.OfType<CompetitionPrize>().ToArray();
        // The popup may have been closed during the requests. Without prizes, both descriptions
        // stay hidden.
        if (!this.IsAlive() || prizes.Length == 0)
            return;

        description?.Visible = true;
        secondDescription?.Visible = true;
        // Both texts are joined from the same array, so the entries run in parallel: the second
        // honour belongs to the second work.
        description?.SetText(string.Join('\n', prizes.Select(prize => prize.Honour)));
        secondDescription?.SetText(string.Join('\n', prizes.Select(prize => prize.Work)));
    }

    private void ShowItemOrFail(string title, WeeklyRewards? item)
    {
        if (item is null)
        {
            // Without an entry there is neither a name nor a preview to show, so an error takes
            // the place of this popup.
            GenericPopupHelper.ShowPopup("VYXMOBILE_ERROR", "SORRY_SOMETHING_WENT_WRONG", "OK", closeClickOutside: false, PersistentState.NOT_PERSISTANT);
            Close();
            return;
        }

        SetTitle(title);
        ShowKey(description, item.RewardsName);
        // The container is null if the layout failed to load. The name of the item is then shown
        // without a preview.
        if (ShowPicture(ItemContainer) is { } container && container.GetInChildren<ImageRawUI>(includeInactive: true) is { } preview)
        {
            preview.Image.GetOrAdd<SnapshotController>().LoadSnapshot(item.PreviewFileName, item.ItemColors);
            container.GetOrAdd<Animator>().Controller = App.Resources.Load<AnimatorController>("config/animators/GenericRewardPopupColorPicker");
        }
    }

    private void LoadGeneralImage()
    {
        spriteLoader = Managers.AssetManager.LoadAssetAsync<Sprite>("img_generic_rewards");
        spriteLoader.Completed += loaded =>
        {
            // The picture is switched only once the sprite is there. If loading fails, the
            // pictures of the layout stay as they were.
            if (loaded.Result is { } sprite && ShowPicture(PlainImage) is ImageUI image)
                image.Image.Sprite = sprite;
        };
    }

    private void ShowAchievement(AchievementKey key)
    {
        var model = AchievementModelsProvider.Instance.AchievementModels.GetValueOrDefault(key);
        claimButton?.SetLocalizeKey("RB_INTRO_CHEER_01");
        SetTitle("VYX2_ACHIEVEMENTS_UNLOCKED");
        // An achievement without a model is shown under the name of its key. It is then reported,
        // and the method ends before the second description and the picture, which both need the
        // model.
        ShowKey(description, model?.NameLocalizeKey ?? key.ToString());
        if (model is null)
        {
            Report.Error("Achievement Popup - missing set up for Achievement.", $"Achievement key not found: '{key}'");
            return;
        }

        ShowKey(secondDescription, model.DescriptionLocalizeKey);
        (ShowPicture(DynamicImage) as DynamicImageUI)?.Load(model.AssetKey);
    }

    /// <summary>Shows one of the layout's pictures and hides the others.</summary>
    private UIBase? ShowPicture(string shownId)
    {
        // Goes through all three ids, so exactly the one that equals shownId becomes visible. With
        // PlainImage, the other two are hidden.
        foreach (var id in (string[])[PlainImage, DynamicImage, ItemContainer])
            content.OrNull()?.GetComponentById(id)?.Visible = id == shownId;
        return content.OrNull()?.GetComponentById(shownId);
    }

    /// <summary>
    /// A counter and the container around it. Before FindTexts has run both are null, and Show does
    /// nothing.
    /// </summary>
    private readonly record struct Amount(ContainerUI? Container, TextUI? Text)
    {
        public void Show(string? value)
        {
            // A null or empty value hides the whole container, so callers pass null for an amount
            // that the reward does not contain.
            Container?.Visible = !string.IsNullOrEmpty(value);
            Text?.SetText(value);
        }
    }
}
