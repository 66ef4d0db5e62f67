using Engine.Text;
using Engine.UI;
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
        EmailText.Text = RichText.Escape(ViewModel.Email);
        RegistrationObjects.ForEach(part => part.SetActive(state == EmailSentState.Registration));
        ChangeObjects.ForEach(part => part.SetActive(state == EmailSentState.Change));
        ResetObjects.ForEach(part => part.SetActive(state == EmailSentState.Reset));
        Bind(OkButton).To(Close);
        Bind(OpenMailButton).To(LocalMail.Open);
        OpenMailButton.SceneObject.SetActive(LocalMail.IsOffered);
    }
}
