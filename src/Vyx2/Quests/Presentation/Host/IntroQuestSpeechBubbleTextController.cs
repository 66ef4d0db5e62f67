using System.Numerics;
using Engine.UI;
using Vyx2.Account;
using Zephra.Assets;
using Zephra.Social;

namespace Vyx2.Quests;

/// <summary>Lets the host greet the player by name. The text varies, and is more familiar for players who have been there for a month or let him show them around.</summary>
public sealed class IntroQuestSpeechBubbleTextController : Component
{
    private const int DaysUntilFriends = 30;
    private const int FriendsOptionCount = 3;

    private Profile? greeted;

    public int TextOptionCount { get; set; } = 4;

    public TemplateLocalize SpeechBubbleTextLocalizer { get; set; } = null!;

    /// <summary>Becomes as large as the greeting needs.</summary>
    public RectTransform Bubble { get; set; } = null!;

    /// <summary>The space around the words, for both sides together.</summary>
    public Vector2 Margins { get; set; }

    protected override void OnCreated() => this.Listen<IntroQuestEvent>(GreetAsFriend);

    protected override void OnEnabled()
    {
        greeted = Current.Profile;
        greeted?.ProfileNameChanged += GreetAnew;
        Greet();
    }

    protected override void OnDisabled() => greeted?.ProfileNameChanged -= GreetAnew;

    /// <summary>Chooses new words.</summary>
    public void Greet()
    {
        var player = Current.Profile;
        var isFriend = player?.Created.AddDays(DaysUntilFriends) < CurrentServerTime.UtcNow || QuestManager.GetQuest(IntroQuestId.intro_quest_2022) is { IsActive: true } or { Completed: true };

        // The first text for new players says that the host has been waiting since Monday.
        var first = isFriend || (player is not null && WasThereOnMonday(player.Created.ToLocalTime(), CurrentServerTime.LocalNow)) ? 1 : 2;
        var text = Random.Shared.Next(first, (isFriend ? FriendsOptionCount : TextOptionCount) + 1);
        SpeechBubbleTextLocalizer.SetKeyAndFormat(isFriend ? $"VYX2_HOST_FRIEND_BUBBLE_{text}" : $"VYX2_RADO_INTRO_BUBBLE_{text}", player?.Name);
        Bubble.SizeDelta = SpeechBubbleTextLocalizer.Text!.GetPreferredSize(float.MaxValue, float.MaxValue) + Margins;
    }

    /// <summary>Whether a player was in town on Monday of this week, and that day is over.</summary>
    public static bool WasThereOnMonday(DateTime created, DateTime now)
    {
        var daysSinceMonday = ((int)now.DayOfWeek + 6) % 7;
        return daysSinceMonday > 0 && created.Date <= now.Date.AddDays(-daysSinceMonday);
    }

    /// <summary>A guest may take another name when he registers.</summary>
    private void GreetAnew(string? name) => Greet();

    /// <summary>On a slow line the tour begins only after he has greeted the player again.</summary>
    private void GreetAsFriend(IntroQuestEvent e)
    {
        if (e is { QuestId: IntroQuestId.intro_quest_2022, Type: IntroQuestEventType.Accepted })
            Greet();
    }
}
