using Zephra.Social;

namespace Zephra.Account;

/// <summary>Registers this device with the backend, so that push messages reach the player while the game is closed.</summary>
public sealed class PushNotificationController : BaseController
{
    /// <summary>Whether the player may get push messages, according to the backend's last answer.</summary>
    public bool ProfileHasPushNotificationPermission { get; private set; }

    private static Profile? Player => DataModels.Get<UserSession>().Profile;

    public void InitializePushCloudMessaging() => UpdatePermission().Detach("It is not known whether the player may get push messages");

    public void SetupPushMessagingWithBackend(IPushNotificationPayload payload) =>
        Register(payload.GetPushMessagingToken()).Detach("The player gets no push messages");

    public void OpenConversationPanel() => EventBus.Instance.Publish(new MessengerEvent(MessengerEventType.OPEN_MESSENGER));

    private async Task UpdatePermission() => ProfileHasPushNotificationPermission =
        Player is { Id: { } profileId } player && !player.IsGuest() &&
        await new GetPushNotificationPermissionForProfileRequest(profileId).TrySend(CancellationToken.None);

    private static async Task Register(string token)
    {
        if (Player?.Id is not { } profileId || !await new RegisterPushNotificationTokenRequest(profileId, token).TrySend(CancellationToken.None))
            Report.Error("The push-notification token could not be registered with the backend");
    }
}
