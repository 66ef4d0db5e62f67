using Zephra.UI;

namespace Zephra.Account;

/// <summary>Asks a player who is old enough to accept the terms.</summary>
public sealed class TermsAndConditionsPresenter : ScreenPresenter
{
    public const string VIEW_ID = "af55a2a4-a770-403c-a437-8ef8b7e5149d";
    private const string NEXT_BUTTON_ID = "7ff11bf4-8209-4e32-a927-df965114d662";
    private const string TERMS_LINK_TEXT_ID = "4b4d447e-37e1-4969-905f-6564877a3a84";

    private static readonly SinglePresenter<TermsAndConditionsPresenter> Single = new(() => new TermsAndConditionsPresenter());

    private ButtonUI? nextButton;

    private TermsAndConditionsPresenter() => OpenScreen(VIEW_ID);

    public static TermsAndConditionsPresenter Open() => Single.Open();

    internal static void OpenTerms() =>
        EventBus.Instance.Publish(new URLEvent(URLEventType.OPEN_URL, GameConfig.Instance.URLConfig.GetArticleUrl(HelpDeskArticle.Terms)));

    protected override void OnLoaded(UILoadable screen)
    {
        screen.CloseAtLogout();
        screen.OnClick(TERMS_LINK_TEXT_ID, OpenTerms);
        nextButton = screen.OnClick(NEXT_BUTTON_ID, () => Accept().Detach("The terms could not be accepted"));
    }

    /// <summary>
    /// Published even after the terms were accepted: a guest who was signing out when he decided to register then sees the sign-out question again.
    /// </summary>
    protected override void Clean(UILoadable source) => EventBus.Instance.Publish(new RegistrationEvent(RegistrationEventType.REGISTRATION_CANCELLED));

    private async Task Accept()
    {
        nextButton?.SetEnabled(false);
        try
        {
            await Controllers.Get<RegistrationController>().AcceptTerms(DataModels.Get<UserSession>().CancellationToken);
            EventBus.Instance.Publish(new RegistrationEvent(RegistrationEventType.REGISTRATION_FLOW_DONE));
        }
        catch (ServiceException e)
        {
            RegistrationController.PublishFailure(e.Message);
        }
        finally
        {
            View?.Close();
        }
    }
}
