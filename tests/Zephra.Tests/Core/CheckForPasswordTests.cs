/*
 * Checks how CheckForPassword finds the player's password in a text, and what its warning popup
 * lets him do. The password comes from the Login of the shared UserSession, which each test sets
 * first. The constructor registers the view manager and a configuration that gives only defaults,
 * and the popup test adds the template for the view.
 */
using Zephra.Account;
using Zephra.Tests.UI;
using Zephra.UI;

namespace Zephra.Tests;

public sealed class CheckForPasswordTests : ScreenFixture
{
    public CheckForPasswordTests()
    {
        PlainTexts.Install();
        var injector = ServiceLocator.GetInstance<IInjector>();
        injector.Register<IViewManager, ViewManager>();
        injector.Register<IConfigProvider>(new Defaults());
    }

    /// <summary>
    /// A chosen password is noticed from its first four letters, in the same case only. The whole
    /// password is noticed in any case, and for guests too. One of three letters is not noticed.
    /// </summary>
    [Theory]
    [InlineData("it begins with secr", "secret", true, true)]
    [InlineData("it begins with sec", "secret", true, false)]
    [InlineData("SECR", "secret", true, false)]
    [InlineData("secr", "secret", false, false)]
    [InlineData("My SECRET!", "secret", false, true)]
    [InlineData("sec", "sec", true, false)]
    [InlineData("secret", null, true, false)]
    public void The_players_password_and_its_beginning_are_noticed(string text, string? password, bool isChosen, bool isNoticed)
    {
        DataModels.Get<UserSession>().Login = new Login { Password = password, IsGuest = !isChosen };

        Assert.Equal(isNoticed, CheckForPassword.Instance.HasPasswordIn(text));
    }

    [Theory]
    [InlineData("text", true)]
    [InlineData("It is Secret", false)]
    public void The_player_decides_whether_his_text_is_sent_unless_it_has_his_whole_password(string text, bool isHisDecision)
    {
        DataModels.Get<UserSession>().Login = new Login { Password = "secret" };
        AddTemplate("zep_generic_flex_popup", """{ "name": "Popup", "rect": "stretch", "components": ["GenericFlexPopupView"] }""");
        var answers = new List<(bool Send, string Text)>();

        CheckForPassword.Instance.OpenPasswordWarningPopup(text, (send, sent) => answers.Add((send, sent)));
        var view = Managers.UIManager.GetLayer("Front")!.SceneObject.GetInChildren<GenericFlexPopupView>()!;
        var popup = view.ViewModel!;
        // Accepting means not sending, so it answers false with no text. Declining is "send
        // anyway". If the text has the whole password, declining has no label and gives no answer.
        popup.AcceptCommand.Execute();
        popup.DeclineCommand.Execute();
        // The closed popup is gone only after frames have run.
        Script.RunFrames();

        Assert.Equal(isHisDecision ? [(false, ""), (true, text)] : [(false, "")], answers);
        Assert.Equal(("ZEP_PASSWORD_WARNING_TITLE", isHisDecision ? "ZEP_SEND_ANYWAY" : null), (popup.Header, popup.Decline));
        Assert.False(view.IsAlive());
    }

    private sealed class Defaults : IConfigProvider
    {
        public T Get<T>(string key, T defaultValue) => defaultValue;
    }
}
