using Vyx2.Assets;
using Vyx2.Avatars;
using Vyx2.Core;
using Vyx2.Hud;
using Vyx2.Shops;
using Zephra.Account;
using Zephra.Assets;
using Zephra.Rewards;
using Zephra.Shops;

namespace Vyx2.Account;

/// <summary>Opens the game's own screens, and hides the loading screen when a login screen opens.</summary>
public sealed class ScreenEventHandlerOverride : ScreenEventHandler
{
    protected override void HandleShowLoginScreen(IScreenPayload? payload)
    {
        EnableGenderSelect(true);
        PreFetchAvatarCreatorShopData();
        base.HandleShowLoginScreen(payload);
        HideSplashScreen();
    }

    protected override void HandleShowLoginHistory(IScreenPayload? payload)
    {
        if (Current.IsSignedIn)
        {
            LetSomebodyElseIn();
            return;
        }

        base.HandleShowLoginHistory(payload);
        HideSplashScreen();
    }

    protected override void HandleShowUserNameScreen(IScreenPayload? payload)
    {
        if (Current.IsSignedIn)
        {
            LetSomebodyElseIn();
            return;
        }

        EnableGenderSelect(false);
        HideSplashScreen();
        base.HandleShowUserNameScreen(payload);
    }

    protected override void HandleShowPasswordScreen(IScreenPayload? payload)
    {
        EnableGenderSelect(false);
        HideSplashScreen();
        base.HandleShowPasswordScreen(payload);
    }

    protected override void HandleCloseLoginScreen(IScreenPayload? payload)
    {
        EnableGenderSelect(true);
        base.HandleCloseLoginScreen(payload);
    }

    protected override void HandleShowCreateNewUser(IScreenPayload? payload)
    {
        base.HandleShowCreateNewUser(payload);
        EventBus.Instance.Publish(new ScreenEvent(ScreenEventType.SHOW_LOGIN_SCREEN));
    }

    /// <summary>Opens the name panel, from which the player can go back to his new avatar.</summary>
    protected override void HandleShowCreateUsername(ScreenEvent e) => GuestNamePanelController.Open(CurrentCountryModel.OrDefault.Culture).OnBackClicked += GoBack;

    protected override void HandleShowVIPScreen(IScreenPayload? payload) => FeatureManager.Instance.OpenFeature(
        FeatureType.PurchaseScreen, new PurchaseScreenPayload(VipShopType.GetShopType(Current.Profile), (payload as TrackedScreenPayload)?.Sender));

    protected override void HandleShowGameSpecificOptions(IScreenPayload? payload) => Managers.UIManager.Open<FeedbackPopupUI>("Front");

    protected override void HandleShowSoundOptions(IScreenPayload? payload) => Managers.UIManager.OpenOnce<OptionsSoundControllerMenu>("Front");

    protected override void HandleShowRedeemCode(IScreenPayload? payload) => RedeemCodePresenter.Open(AvatarGender.GetGender());

    /// <summary>
    /// Signs out a player who has no avatar yet, and begins the stage anew with the list of remembered players. Otherwise the next player
    /// would get his permissions, and nobody else could make an avatar.
    /// </summary>
    private static void LetSomebodyElseIn()
    {
        LogoutController.MakeWay();
        Managers.SceneManager.ChangeTo(GameConfig.Instance.PreLoginSceneName, reloadIfSameAsCurrent: true);
    }

    private static void GoBack()
    {
        GuestNamePanelController.CloseAll();
        EventBus.Instance.Publish(new AvatarCreatorEvent(AvatarCreatorEventType.OPEN, CurrentLoginFlowController.Value?.GetCurrentGender()));
    }

    /// <summary>Hides the loading screen. If the stage before the sign-in is still loading, it does that itself when it is complete.</summary>
    private static void HideSplashScreen()
    {
        if (!IsBeforeLogin || CurrentLoginFlowController.Value is { HasOpened: true })
            EventBus.Instance.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.HIDE_SPLASH_SCREEN));
    }

    private static void EnableGenderSelect(bool isEnabled) => CurrentLoginFlowController.Value?.SetGenderSelectEnabled(isEnabled);

    /// <summary>Loads the clothes for a new avatar in advance, so that a new player does not have to wait for them.</summary>
    private static void PreFetchAvatarCreatorShopData() => AvatarCreatorItemsManager
        .GetAvatarCreatorItems(CancellationToken.None)
        .Detach("The clothes for new avatars could not be loaded ahead");
}
