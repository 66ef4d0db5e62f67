/*
 * Fills the main screen's overlays with a made-up player, a wallet and a short chat. Show sets up
 * privacy and injections before it touches profiles and data models, and fills in profile and
 * wallet before the overlays appear. The chat comes last, because its view must exist by then.
 */
using Engine;
using Vyx2.Hud;
using Vyx2.Rooms;
using Zephra.Account;
using Zephra.Core;
using Zephra.Shops;
using Zephra.Social;
using Zephra.Tests;

namespace Gallery.Pages;

/// <summary>The overlays of the main screen, with a player who has something to show and somebody who talks.</summary>
internal static class HudPage
{
    public static async Task Show()
    {
        var injector = ServiceLocator.GetInstance<IInjector>();
        new KnownPrivacy().Install();
        Managers.SetupInjections(injector);
        var player = AddPlayer("Ada Sternenstaub");
        player.Level = 24;
        DataModels.Get<UserSession>().SetProfile(player);
        DataModels.Get<Wallet>().CurrencyAmounts["soft"] = 12345;
        DataModels.Get<Wallet>().CurrencyAmounts["hard"] = 80;

        PersistentUIManager.Instance.ShowUISet(Enum.GetValues<PersistentUIType>());
        // Gives the views half a second to come up; the look-up below counts on finding the chat.
        await App.Loop.Seconds(0.5);
        var chat = Managers.ViewManager.GetExistingViewByType<ChatFeedView>()!;
        chat.SetChatHistoryVisible(true);
        chat.AddMessage(new ChatFeedUserMessage("Hi! Have you seen the new skates?", AddPlayer("Bo")));
        // Comes from the session's own player, the message before it from somebody else, so both
        // kinds show.
        chat.AddMessage(new ChatFeedUserMessage("Yes, I love them", player));
    }

    /// <summary>
    /// The name is also the key of the profile, so a second call with the same name asks for the
    /// same one.
    /// </summary>
    private static Profile AddPlayer(string name)
    {
        var player = ProfileManager.Instance.GetOrCreateProfile(name)!;
        player.SetName(name);
        player.SetAvatarSnapshotResourcePath(AvatarSnapshot.SNAPSHOT_NOT_AVAILABLE, AvatarSnapshotType.Face);
        player.SetAvatarSnapshotResourcePath(AvatarSnapshot.SNAPSHOT_NOT_AVAILABLE, AvatarSnapshotType.Body);
        return player;
    }
}
