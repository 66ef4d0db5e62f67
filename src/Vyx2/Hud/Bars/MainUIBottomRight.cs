/*
 * Connects three buttons, found by their ids, to the wardrobe and to the studio's browser. Both
 * clothes buttons go through OpenWardrobe and differ only in the mode they pass. That method loads
 * the avatar first, then checks that no wardrobe is open, and only then opens one.
 */
using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Core;
using Vyx2.Creations;
using Vyx2.Quests;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>The lower right corner of the main screen, with buttons for the clothes shop, the dressing room and the studio.</summary>
public sealed class MainUIBottomRight : UILoadable
{
    private const string ClothesShopButton = "d3eb2e0a-6278-44b9-a9ba-a8d53cc6628d";
    private const string DressingRoomButton = "750905cd-3206-47e4-80fd-1bc872429845";
    private const string StudioButton = "25c9c2da-f3f5-4ced-8213-831f672bc55e";

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "main_ui_bottom_right";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        this.OnClick(ClothesShopButton, () => OpenWardrobe(WardrobeModel.Mode.Shop).Detach("The clothes shop could not be opened"));
        this.OnClick(DressingRoomButton, () => OpenWardrobe(WardrobeModel.Mode.Dressingroom).Detach("The dressing room could not be opened"));
        this.OnClick(StudioButton, OpenStudio);
        WardrobeFeature.LoadAhead();
    }

    private static void OpenStudio()
    {
        UGCBrowserManager.Instance.OpenNormalUGCBrowser(UGCTypeStrings.Movies, "BrowserDataProviderTopUgcWeekly");
        _ = IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2022_create_1_OpenStudio);
    }

    private async Task OpenWardrobe(WardrobeModel.Mode mode)
    {
        // The load is bound to the Lifetime of this corner. If it yields no avatar, the exception
        // ends the task, and Detach in SetupComponents receives it together with the message for
        // the clicked button.
        var avatar = await AvatarModelHelper.LoadModelFromProfileId(Current.Profile!.Id!, Lifetime, completeInventoryData: true)
            ?? throw new InvalidOperationException("The player has no avatar.");

        // After a second click the wardrobe may already be open, and dress its own copy of the avatar.
        if (FeatureManager.Instance.TryGetFirstInstanceOf<WardrobeFeature>(out _))
            return;

        // Activation comes after the check above, so a click that finds the wardrobe already open
        // leaves its freshly loaded avatar as it is.
        avatar.Activate();
        WardrobeFeature.OpenAnew(mode);
        if (mode == WardrobeModel.Mode.Shop)
            await IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2022_dressup_1_DressingRoomShop);
    }
}
