using Zephra.Account;
using Zephra.Assets;

namespace Vyx2.Quests;

/// <summary>Lets the host greet the player by name. The text varies, and is more familiar for players who have been there for a month.</summary>
public sealed class IntroQuestSpeechBubbleTextController : Component
{
    private const int DaysUntilFriends = 30;
    private const int FriendsOptionCount = 3;

    public int TextOptionCount { get; set; } = 4;

    public TemplateLocalize SpeechBubbleTextLocalizer { get; set; } = null!;

    protected override void OnEnabled()
    {
        var (player, now) = (DataModels.Get<UserSession>().Profile, CurrentServerTime.LocalNow);
        var isFriend = player?.Created.AddDays(DaysUntilFriends) < CurrentServerTime.UtcNow;

        // The first text says that the host has been waiting since Monday, so it is not used on Mondays.
        var first = !isFriend && now.DayOfWeek == DayOfWeek.Monday ? 2 : 1;
        var text = Random.Shared.Next(first, (isFriend ? FriendsOptionCount : TextOptionCount) + 1);
        SpeechBubbleTextLocalizer.SetKeyAndFormat(isFriend ? $"VYX2_HOST_FRIEND_BUBBLE_{text}" : $"VYX2_RADO_INTRO_BUBBLE_{text}", player?.Name);
    }
}
