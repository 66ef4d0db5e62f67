/*
 * Shows that a mail was sent, in the variant chosen by EmailSentState. OnViewModelSet activates
 * the objects of that state and hides the others, while LocalMail decides whether the address and
 * the button for opening the mail appear. The OK button leads to Close, which has the view model
 * publish its follow-up event.
 */
using Engine.Text;
using Engine.UI;
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Account;

public sealed class EmailSentView : ViewModelView<EmailSentViewModel>
{
    public const string Template = "zep_options_email_sent";

    [Authored]
    private Button OkButton { get; set; } = null!;

    [Authored]
    private Button OpenMailButton { get; set; } = null!;

    [Authored]
    private TextGraphic EmailText { get; set; } = null!;

    [Authored]
    private List<SceneObject> RegistrationObjects { get; set; } = [];

    [Authored]
    private List<SceneObject> ChangeObjects { get; set; } = [];

    [Authored]
    private List<SceneObject> ResetObjects { get; set; } = [];

    public override void Close()
    {
        ViewModel?.End();
        base.Close();
    }

    protected override void OnViewModelSet()
    {
        var state = ViewModel!.EmailSentState;
        // Escaped, so that characters of the address are not read as rich-text markup.
        EmailText.Text = RichText.Escape(ViewModel.Email);
        EmailText.SceneObject.SetActive(LocalMail.Place == MailPlace.Sent);
        // An object may be in one list only: in the Registration state, the next call would hide
        // it again if it were also in ChangeObjects.
        Show(RegistrationObjects, state == EmailSentState.Registration);
        Show(ChangeObjects, state == EmailSentState.Change);
        Show(ResetObjects, state == EmailSentState.Reset);
        Bind(OkButton).To(Close);
        Bind(OpenMailButton).To(ViewModel.OpenMail);
        OpenMailButton.SceneObject.SetActive(LocalMail.IsOffered);
    }

    private void Show(List<SceneObject> parts, bool isShown)
    {
        foreach (var part in parts)
        {
            part.SetActive(isShown);
            // Parts without a TemplateLocalize are shown unchanged.
            if (isShown)
                part.Get<TemplateLocalize>()?.Key = MailWords.For(ViewModel!.EmailSentState).Key;
        }
    }
}
