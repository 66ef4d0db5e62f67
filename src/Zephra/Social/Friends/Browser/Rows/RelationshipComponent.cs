using Engine.UI;
using Zephra.Account;
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>Shows the friend request buttons that fit the relationship between the signed-in player and another one.</summary>
public class RelationshipComponent : Component
{
    private Profile? profile;

    [Authored]
    protected Button? SendRequest { get; private set; }

    [Authored]
    protected Button CancelRequest { get; private set; } = null!;

    [Authored]
    protected Button AcceptRequest { get; private set; } = null!;

    [Authored]
    protected Button RejectRequest { get; private set; } = null!;

    /// <summary>What the player's yes to a friend request waits for, in place of the button for it. Rows for labels have none.</summary>
    [Authored]
    private TemplateLocalize? WhyYesWaits { get; set; }

    protected Binder? Binder { get; private set; }

    public virtual void SetModel(Profile model)
    {
        profile = model;
        Binder?.Dispose();
        Binder = new Binder(model);
        Binder.Bind(nameof(model.RelationshipState)).To(SetupButtons);
    }

    public void Reset()
    {
        foreach (var button in (Button?[])[SendRequest, CancelRequest, AcceptRequest, RejectRequest])
        {
            button?.SceneObject.SetActive(false);
            button?.Clicked.RemoveAll();
        }

        WhyYesWaits?.SceneObject.SetActive(false);
    }

    /// <summary>The text key for the button that sends a friend request. For a blocked player the button first offers to unblock him.</summary>
    public static string AskingFor(Profile other) => other.RelationshipState == RelationshipState.BlockedBySelf ? "ZEP_FRIENDS_UNBLOCK" : "ZEP_FRIENDS_ADD";

    /// <summary>Shows the button that accepts a friend request, or in its place what the player's yes waits for.</summary>
    public static void OfferYes(Profile asker, Button button, TemplateLocalize whyYesWaits) =>
        OfferYes(asker, button.SceneObject, whyYesWaits.SceneObject, reason => whyYesWaits.Key = reason);

    /// <inheritdoc cref="OfferYes(Profile, Button, TemplateLocalize)"/>
    internal static void OfferYes(Profile asker, UIBase button, TextUI whyYesWaits) =>
        OfferYes(asker, button.SceneObject, whyYesWaits.SceneObject, reason => whyYesWaits.SetLocalizeKey(reason));

    protected static void Offer(Button? button, Func<ProfileCommand> command)
    {
        button?.SceneObject.SetActive(true);
        button?.Clicked.Add(() => command().Execute());
    }

    protected void SetupButtons()
    {
        Reset();
        if (profile is not null && profile.Id != ServiceHelper.CurrentProfileId)
            OfferButtons(profile);
    }

    protected virtual void OfferButtons(Profile other)
    {
        switch (other.RelationshipState)
        {
            case RelationshipState.Undefined or RelationshipState.BlockedBySelf:
                SendRequest?.Get<TemplateLocalize>()?.Key = AskingFor(other);
                Offer(SendRequest, () => new SendFriendRequestCommand(other));
                break;
            case RelationshipState.WaitingForOtherApproval:
                Offer(CancelRequest, () => new CancelFriendRequestCommand(other));
                break;
            case RelationshipState.WaitingForOwnApproval:
                Offer(AcceptRequest, () => new AcceptFriendRequestCommand(other));
                Offer(RejectRequest, () => new RejectFriendRequestCommand(other));
                OfferYes(other, AcceptRequest, WhyYesWaits!);
                break;
        }
    }

    protected override void OnCreated() => this.Listen<StandingEvent>(_ => SetupButtons());

    protected override void OnRemoved() => Binder?.Dispose();

    private static void OfferYes(Profile asker, SceneObject button, SceneObject whyYesWaits, Action<string> write)
    {
        var reason = Managers.RelationshipManager.WhyYesWaits(asker.Id);
        button.SetActive(reason is null);
        whyYesWaits.SetActive(reason is not null);
        if (reason is not null)
            write(reason);
    }
}
