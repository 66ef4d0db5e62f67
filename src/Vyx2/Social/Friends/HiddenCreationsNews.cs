using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>Sent to a player who has blocked somebody with whom he has made something that others could see until then.</summary>
public sealed class HiddenCreationsNews() : PresencePayloadOptimizer(PresenceMessageType.NotificationFromFriend, "creationsHiddenEvent")
{
    public string? ProfileId { get; set; }

    /// <summary>Tells the player that only he sees these works now, and what he can do about it.</summary>
    public void Tell() => ServiceLocator.GetInstance<INotices>().Show(NoticeKind.Find, IsWanted, Explain).Detach("The player was not told that his works are hidden");

    private Task<bool> IsWanted(CancellationToken token) => Task.FromResult(Managers.RelationshipManager.IsBlockedBySelf(ProfileId!));

    private async Task Explain(CancellationToken token)
    {
        var name = (await ProfileManager.Instance.GetProfileFromCacheOrService(ProfileId!, token))?.Name;
        await GenericPopupBuilder.Create()
            .WithHeader("VYX2_COMPETITION_PRIVATE_HEADLINE")
            .WithBody("VYX2_CREATIONS_HIDDEN_BY_BLOCK_{0}", [name])
            .WithAcceptButton("VYX2_OK")
            .WithCloseOnOverlayClick()
            .OpenAndWait(PersistentState.NOT_PERSISTANT, token);
    }
}
