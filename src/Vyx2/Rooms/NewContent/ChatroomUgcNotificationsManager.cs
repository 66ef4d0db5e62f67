/*
 * Carries news of creations between the player and his room, in both directions. At first only a
 * ready room is awaited; it starts loading the settings, and the other handlers are attached once
 * these have arrived. OnUgcCreated and OnUgcPublished put a suitable creation into lastCreatedUgc,
 * and CheckIfShouldDispatchNotification sends it at once or when a later room is ready.
 * Announcements that come in open a bubble, which is handed to the
 * UgcNotificationBubblesController.
 */
using Vyx2.Account;
using Vyx2.Creations;
using Zephra.Assets;
using Zephra.Creations;
using Zephra.Social;

namespace Vyx2.Rooms;

/// <summary>Announces the player's latest creation to the others in his room, as soon as he is in one, and shows their announcements.</summary>
public sealed class ChatroomUgcNotificationsManager
{
    private const string ConfigKey = "ugc_notification_config";

    /// <summary>
    /// The creation that still waits to be announced, or null. A newer one replaces it, so only the
    /// latest is sent.
    /// </summary>
    private UgcNotificationItem? lastCreatedUgc;
    private IAssetLoader<UgcNotificationSnapshotsConfig>? configLoader;

    public ChatroomUgcNotificationsManager() => ChatroomReadyEvent.ChatroomReady += LoadNotificationConfig;

    private static void ShowUgcSnapshotPopup(RoomAvatar avatar, string profileId, string? ugcType, string? snapshotUrl, string? ugcId) =>
        ShowBubble(avatar, profileId, bubble => bubble.Setup(ugcType, snapshotUrl, profileId, ugcId));

    private static void ShowWaydPopup(RoomAvatar avatar, string profileId, string? text)
    {
        if (!string.IsNullOrWhiteSpace(text))
            ShowBubble(avatar, profileId, bubble => bubble.Setup(text, profileId));
    }

    /// <summary>
    /// Opens nothing without a bubble controller or if the player has blocked the sender. The
    /// bubble is filled first, because the controller finds the avatar by the bubble's ProfileId.
    /// </summary>
    private static void ShowBubble(RoomAvatar avatar, string profileId, Action<UgcNotificationBubble> setup)
    {
        if (UgcNotificationBubblesController.Instance is not { } bubbles || Managers.RelationshipManager.IsBlockedBySelf(profileId))
            return;

        var bubble = Managers.UIManager.Open<UgcNotificationBubble>(nameof(UIConfig.FixedLayers.Back));
        setup(bubble);
        bubbles.ShowBubble(avatar, bubble);
    }

    /// <summary>
    /// Runs for each ready room until the settings are loaded. A failed load leaves the
    /// subscription in place, so the next room tries again.
    /// </summary>
    private void LoadNotificationConfig()
    {
        configLoader?.Dispose();
        configLoader = Managers.AssetManager.LoadAssetAsync<UgcNotificationSnapshotsConfig>(ConfigKey);
        configLoader.Completed += OnConfigLoaded;
    }

    private void OnConfigLoaded(IAssetLoader<UgcNotificationSnapshotsConfig> loader)
    {
        if (loader.Result is not { } config)
        {
            Report.Error($"Loading config {ConfigKey} failed! + {loader.ErrorMessage}");
            return;
        }

        UgcNotificationSnapshotsConfig.Instance = config;
        // Otherwise each further room would load the settings again and attach the handlers below
        // once more.
        ChatroomReadyEvent.ChatroomReady -= LoadNotificationConfig;
        EventBus.Instance.BindToEvent<UgcCreatedEvent>(created => OnUgcCreated(created).Detach("A new creation was not announced in the room"));
        UgcPublishedEvent.UgcPublished += OnUgcPublished;
        // The current room needs no check here: lastCreatedUgc is set only by the handlers
        // attached above, so nothing can be waiting yet.
        ChatroomReadyEvent.ChatroomReady += CheckIfShouldDispatchNotification;
        ShowNewUgcCreatedNotificationEvent.ShowNewUgcCreatedNotification += ShowUgcSnapshotPopup;
        ShowNewUgcCreatedNotificationEvent.ShowNewWaydCreatedNotification += ShowWaydPopup;
    }

    /// <summary>
    /// Asks for the creation's details first, since only a public creation of the player himself is
    /// announced.
    /// </summary>
    private async Task OnUgcCreated(UgcCreatedEvent created)
    {
        if (await UgcManager.GetUgcInfo(created.UgcId, CancellationToken.None) is { PrivacyStatus: PrivacyStatusStrings.Public, Id: { } id, Type: { } type } info &&
            CreationKinds.Find(type)?.IsNewsOnceCreated == true && info.Owner == Current.Profile?.Id)
            Announce(id, type);
    }

    private void OnUgcPublished(UgcItem item)
    {
        // Kinds that are news once created are left to OnUgcCreated, so one creation is not
        // announced by both handlers. An unknown kind gives null and is announced by neither.
        if (item is { Id: { } id, Type: { } type } && CreationKinds.Find(type)?.IsNewsOnceCreated == false)
            Announce(id, type);
    }

    private void Announce(string id, string type)
    {
        lastCreatedUgc = new UgcNotificationItem(id, type);
        CheckIfShouldDispatchNotification();
    }

    /// <summary>
    /// When it returns early, the creation keeps waiting. A home changed while the player is in a
    /// home is thus announced in the next room that is not one.
    /// </summary>
    private void CheckIfShouldDispatchNotification()
    {
        if (lastCreatedUgc is not { } item || CurrentMultiplayerChatRoom.Value.OrNull() is not { IsActive: true } room)
            return;

        // Changes of a home are not announced while the player is in a home, where they are visible anyway.
        if (item.Type == UGCTypeStrings.MyHome && room.CurrenctRoomViewer.GetUgcType() == UGCTypeStrings.MyHome)
            return;

        // Emptied so that the next ready room does not announce the same creation again.
        lastCreatedUgc = null;
        if (item.Type == UGCTypeStrings.WAYD)
            room.SendNewWaydCreatedNotification(item.Id);
        else
            room.SendNewUgcCreatedNotification(item.Id);
    }

    private sealed record UgcNotificationItem(string Id, string Type);
}
