namespace Vyx2.Core;

/// <summary>The screens that content can ask to open. The numbers are stored in content, so they must not change.</summary>
public enum OpenFeatureEventType
{
    None = 0,
    ClothShop = 1,
    DressingRoom = 2,
    DiamondPack = 3,
    Quiz = 4,
    OpenVIPScreenOrTopUpScreen = 5,
    DailyQuests = 6,
    HowToEarnGlintCoins = 7,
    HowToEarnFame = 8,
    HowToEarnDiamonds = 9,
    RewardCenter = 10,
    LoggedInUsersProfilePopup = 11,
    ArtbookBrowser = 12,
    LooksBrowser = 13,
    LoggedInUsersHome = 14,
    VIPScreen = 15,
    TopUpScreen = 16,
    MovieBrowser = 17,
    Competition = 18,
    DressUp = 19,
    MiniGames = 20,
}
