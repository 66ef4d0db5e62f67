using Zephra.Account;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>What an empty list of the messenger says: how the player can begin to write, or why nobody is there who would read it.</summary>
internal sealed class MessengerHint
{
    private readonly UIBase place;
    private readonly TextUI words;
    private IReadOnlyCollection<Profile> friends = [];

    public MessengerHint(Messenger messenger, string placeId, string wordsId)
    {
        (place, words) = (messenger.Part(placeId), messenger.Part<TextUI>(wordsId));
        messenger.Listen<StandingEvent>(_ => Update());
    }

    /// <param name="friendsOfPlayer">All friends of the player; null hides the hint.</param>
    public void Show(IReadOnlyCollection<Profile>? friendsOfPlayer)
    {
        place.Visible = friendsOfPlayer is not null;
        friends = friendsOfPlayer ?? [];
        Update();
    }

    private void Update()
    {
        if (friends.Count > 0 && friends.All(friend => friend.IsResident))
            words.SetLocalizeKey("ZEP_MESSENGER_NO_READERS");
        else if (AccountGate.LineFor(Wish.Chat) is { } line)
            words.SetLocalizeKey(line.Key, line.Arguments);
        else if (friends.Count > 0)
            words.SetLocalizeKey("ZEP_MESSENGER_NO_CONVERSATIONS");
        else
            words.SetLocalizeKey(LocalMail.IsOffered ? "ZEP_MESSENGER_NO_FRIENDS_HERE" : "ZEP_MESSENGER_NO_FRIENDS");
    }
}
