using Engine.Text;
using Engine.UI;
using Vyx2.Rewards;
using Zephra.Assets;
using Zephra.UI;

namespace Vyx2.Social;

public sealed partial class ProfilePopup
{
    /// <summary>Whether to delay the loading, so that the states in between can be examined.</summary>
    public bool SimulateLag { get; set; } = true;

    public TextGraphic LevelText { get; set; } = null!;

    public TextGraphic ProfileNameText { get; set; } = null!;

    public SceneObject VipTopBarContainer { get; set; } = null!;

    public SceneObject VipBadgeContainer { get; set; } = null!;

    public SceneObject LoadingIndicator { get; set; } = null!;

    /// <summary>Hidden while the profile is loading, and if the user has blocked the player.</summary>
    public SceneObject MainContentContainer { get; set; } = null!;

    public SceneObject UnblockContainer { get; set; } = null!;

    /// <summary>Contains the buttons for accepting and rejecting a friend request.</summary>
    public SceneObject PendingRequestContainer { get; set; } = null!;

    public PullToRefresh RefreshControl { get; set; } = null!;

    public ProfilePopupCustomizationHandler ProfilePopupDisplayer { get; set; } = null!;

    public ProfilePopupWAYDHandler WaydPanel { get; set; } = null!;

    public ProfilePopupCommentHandler CommentHandler { get; set; } = null!;

    public FriendsView FriendsPanel { get; set; } = null!;

    public AchievementPanel AchievementPanel { get; set; } = null!;

    public MyHomeButton MyHomeButton { get; set; } = null!;

    public ProfileChatButton ProfileChatButton { get; set; } = null!;

    public ProfilePopupGiftingHandler ProfilePopupGiftingHandler { get; set; } = null!;

    public Button CloseButton { get; set; } = null!;

    public Button ReportButton { get; set; } = null!;

    public Button UnblockButton { get; set; } = null!;

    public Button AddFriendButton { get; set; } = null!;

    public Button RemoveFriendButton { get; set; } = null!;

    public Button CancelOutgoingFriendRequestButton { get; set; } = null!;

    public Button AcceptFriendRequestButton { get; set; } = null!;

    public Button RejectFriendRequestButton { get; set; } = null!;

    /// <summary>What the player's yes to a friend request waits for, in place of the button.</summary>
    public TemplateLocalize WhyYesWaits { get; set; } = null!;

    public Button OpenSpecialGreetingsButton { get; set; } = null!;

    public Button MyCreationsButton { get; set; } = null!;

    public Button ShowMyGiftsButton { get; set; } = null!;

    public Button ShowMessagesButton { get; set; } = null!;

    public Button ShowFriendsListButton { get; set; } = null!;

    public Button ShowTopPlayersButton { get; set; } = null!;
}
