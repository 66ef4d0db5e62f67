using Zephra.Net;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Tells a child what its parents have answered, also if that was while it was away.</summary>
public sealed class ParentsAnswerController : BaseController
{
    private const string Acceptance = "ParentAcceptance";

    /// <summary>Holds only the last answer: it takes the place of one that the child has not read yet.</summary>
    private readonly UnreadNews unread = new();

    public override void Initialize()
    {
        base.Initialize();
        PresenceConnection.Instance.RegisterToNotification<PresenceNotificationAcceptedTAndCPayload>(
            NotificationName.AcceptedTermsAndConditions, news => Tell(news).Detach("The player was not told of his parent's permission"));
    }

    /// <summary>Spares the child an answer that it has just read elsewhere.</summary>
    public void Forget() => unread.Clear();

    /// <summary>The keys of what the child reads; null for news that is not about that.</summary>
    private static (string Header, string Body)? WordsFor(string answer) => answer switch
    {
        Acceptance => ("ZEP_REGISTER_SUCCESS_TITLE", "ZEP_YOU_GOT_PARENTAL_PERMISSION"),
        "ParentAcceptanceAgain" => ("ZEP_REGISTER_SUCCESS_TITLE", "ZEP_PARENTS_SAID_YES_AGAIN"),
        "ParentRefusal" => ("ZEP_PARENTS_SAID_NO_TITLE", "ZEP_PARENTS_SAID_NO"),
        "ParentWithdrawal" => ("ZEP_PARENTS_SAID_NO_TITLE", "ZEP_PARENTS_TOOK_BACK"),
        "AccountTakenBack" => ("ZEP_ALMOST_THERE", "ZEP_ACCOUNT_TAKEN_BACK"),
        _ => null,
    };

    private async Task Tell(PresenceNotificationAcceptedTAndCPayload news)
    {
        if (news.AcceptanceType is not { } answer || WordsFor(answer) is not var (header, body))
            return;

        if (!unread.Contains(answer))
            unread.Clear();
        if (await unread.Tell(news, answer, Show) && answer == Acceptance)
            EventBus.Instance.Publish(new RegistrationEvent(RegistrationEventType.REGISTRATION_SUCCESS_POPUP_CLOSED));

        async Task Show()
        {
            await ServiceLocator.GetInstance<IPrivacyController>().UpdatePrivacyState(CancellationToken.None);
            UnderageEmailSubmittedPresenter.Dismiss();
            PermissionPopupController.Dismiss();
            ParentMailController.Dismiss();
            await ServiceLocator.GetInstance<INotices>().Show(NoticeKind.Yes, _ => Task.FromResult(unread.Contains(answer)), token => GenericPopupBuilder.Create()
                .WithHeader(header)
                .WithBody(body)
                .WithAcceptButton("OK")
                .WithCloseOnOverlayClick()
                .OpenAndWait(PersistentState.NOT_PERSISTANT, token));
        }
    }
}
