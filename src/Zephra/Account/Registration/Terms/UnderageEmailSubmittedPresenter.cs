using Zephra.UI;

namespace Zephra.Account;

/// <summary>Tells a child where the mail to his parents is.</summary>
public sealed class UnderageEmailSubmittedPresenter : ScreenPresenter
{
    public const string VIEW_ID = "431b7aac-90ac-4672-9e17-08dcf9b8165f";
    private const string NEXT_BUTTON_ID = "8cbb8935-d4f1-4740-8661-5be457c47c04";

    private static readonly SinglePresenter<UnderageEmailSubmittedPresenter> Single = new(() => new UnderageEmailSubmittedPresenter());

    private UnderageEmailSubmittedPresenter() => OpenScreen(VIEW_ID);

    public static UnderageEmailSubmittedPresenter Open() => Single.Open();

    /// <summary>Closes the screen if it is still open when the parents have answered.</summary>
    public static void Dismiss() => Single.Current?.View?.Close();

    protected override void OnLoaded(UILoadable screen)
    {
        screen.CloseAtLogout();
        screen.OnClick(NEXT_BUTTON_ID, screen.Close);
        screen.Part<TextUI>("title").SetLocalizeKey(MailWords.ParentsAskedTitle.Key);
        screen.Part<TextUI>("message").SetLocalizeKey(MailWords.ParentsAsked.Key);
        screen.OnClick("open-mail", LocalMail.OpenForParents)!.Visible = LocalMail.IsOffered;
    }
}
