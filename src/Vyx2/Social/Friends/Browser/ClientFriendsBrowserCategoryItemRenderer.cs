/*
 * Keeps the request number on one tab of the friends browser up to date. A new model, a standing
 * event and a change of relationships all end in Recount, which starts
 * CheckFriendsRequestNotifications with the next value of the shared field checks. That method
 * picks its query by contentType and then shows or removes the notification.
 */
using Vyx2.Hud;
using Zephra.Account;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>A tab of the friends browser that shows the number of open requests in it.</summary>
public sealed class ClientFriendsBrowserCategoryItemRenderer : BrowserCategoryItemRenderer
{
    private const string SpecialCategoryKey = "spacial";

    private string? contentType;
    /// <summary>
    /// The number of the latest count; a run that holds a smaller one gives up. If Recount is
    /// called three times in one frame, runs 1 and 2 stop after the wait and run 3 alone asks for
    /// the number.
    /// </summary>
    private int checks;

    [Authored]
    private RectTransform NotificationContainer { get; set; } = null!;

    private static RelationshipManager Relationships => Managers.RelationshipManager;

    public override void SetModel(object model)
    {
        base.SetModel(model);
        // A model of another type leaves null here, which counts as 0 requests.
        contentType = (model as BrowserCategoryConfig)?.ContentType;
        Recount();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        this.Listen<StandingEvent>(_ => Recount());
        Relationships.OnRelationshipAdded += OnRelationshipChanged;
        Relationships.OnRelationshipRemoved += OnRelationshipChanged;
        Relationships.OnSpecialRelationshipAdded += OnRelationshipChanged;
        Relationships.OnSpecialRelationshipRemoved += OnRelationshipChanged;
    }

    /// <summary>
    /// Relationships holds a reference to this tab through each handler, so each subscription made
    /// in OnCreated needs its counterpart here. Otherwise a removed tab would go on counting.
    /// </summary>
    protected override void OnRemoved()
    {
        Relationships.OnRelationshipAdded -= OnRelationshipChanged;
        Relationships.OnRelationshipRemoved -= OnRelationshipChanged;
        Relationships.OnSpecialRelationshipAdded -= OnRelationshipChanged;
        Relationships.OnSpecialRelationshipRemoved -= OnRelationshipChanged;
        base.OnRemoved();
    }

    private void OnRelationshipChanged(string profileId) => Recount();

    private void Recount() => CheckFriendsRequestNotifications(++checks, Lifetime).Detach("A tab does not count its requests");

    /// <summary>Updates the number of requests. Several changes in one frame cause only one query, and an outdated answer is ignored.</summary>
    private async Task CheckFriendsRequestNotifications(int check, CancellationToken ct)
    {
        await App.Loop.NextFrame(ct);
        if (check != checks)
            return;

        // The first arm matches any content type, so while the gate is closed the result is 0 and
        // no query is sent.
        var count = contentType switch
        {
            _ when !AccountGate.IsOpen(Wish.Friends) => 0,
            FriendsBrowserOpenEventHandler.PendingCategoryKey => await Relationships.GetNumberOfUnreadRelationshipRequest(ct),
            SpecialCategoryKey => await Relationships.GetNumberOfUnreadLabelRequest(ct),
            _ => 0,
        };
        // The tab or the relationships may have changed during the query. The newer run then sets
        // the notification itself.
        if (check != checks)
            return;

        if (count > 0)
            UIFactory.CreateNotification(NotificationContainer, dontDestroy: false).ShowText(MainUiTop.PrepareCounterForNotification(count));
        else
            UIFactory.RemoveNotification(NotificationContainer);
    }
}
