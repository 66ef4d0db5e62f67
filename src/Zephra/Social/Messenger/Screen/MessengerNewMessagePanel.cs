/*
 * Lists the friends the player can write to, anew each time the panel opens. OnOpen empties the
 * list and starts Fetch, which shows either the friends who are not residents or, if none remain,
 * a hint.
 */
using Zephra.UI;

namespace Zephra.Social;

/// <summary>The panel on which the player chooses a friend to write to. Friends who are not real players are left out.</summary>
public sealed class MessengerNewMessagePanel : MessengerPanel
{
    private const string NewMessage = "dfa80209-d61e-4162-bd72-8a00c661478c";
    private const string BackButton = "5f53f5b7-11c3-41e7-ad9c-6f4225f6fdbe";
    private const string NewMessageList = "82435816-b915-4de9-aaf7-29fc61045211";

    private readonly ItemList list;
    private readonly MessengerHint nobody;

    public MessengerNewMessagePanel(Messenger messenger)
        : base(messenger, NewMessage)
    {
        Messenger.Part<ButtonUI>(BackButton).Clicked += () => Messenger.ToConversations(withTransition: true);
        list = Messenger.Part<ItemListUI>(NewMessageList).GetItemList()!;
        nobody = new MessengerHint(Messenger, "messenger-no-friends", "messenger-no-friends-words");
    }

    protected override void OnOpen(bool withTransition)
    {
        list.Clear();
        // Hides the hint of the last opening until the answer is there.
        nobody.Show(null);
        Fetch(Token).Detach("The messenger could not list the friends");
    }

    private async Task Fetch(CancellationToken ct)
    {
        var friends = await Managers.RelationshipManager.GetKnownProfilesWithState(RelationshipState.Approved, -1, -1, ct);
        var readers = friends.Where(friend => !friend.IsResident).ToList();
        // The hint gets the unfiltered friends, so that it can tell the cases apart: with 3
        // friends who are all residents it says that nobody would read, with 0 friends it does
        // not.
        nobody.Show(readers.Count == 0 ? friends : null);
        await list.SetItemModels(readers, rebuild: true);
    }
}
