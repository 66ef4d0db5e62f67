using Zephra.Account;
using Zephra.Tests.UI;
using Zephra.UI;

namespace Zephra.Tests;

public sealed class CheckForPasswordTests : ScreenFixture
{
    private readonly KnownPrivacy privacy = new();

    public CheckForPasswordTests()
    {
        PlainTexts.Install();
        var injector = ServiceLocator.GetInstance<IInjector>();
        injector.Register<IViewManager, ViewManager>();
        injector.Register<IConfigProvider>(new Defaults());
        privacy.Install();
    }

    [Theory]
    [InlineData("it begins with secr", "secret", true, true)]
    [InlineData("it begins with sec", "secret", true, false)]
    [InlineData("SECRET", "secret", true, false)]
    [InlineData("secret", "secret", false, false)]
    [InlineData("sec", "sec", true, false)]
    [InlineData("secret", null, true, false)]
    public async Task The_beginning_of_the_players_password_is_noticed(string text, string? password, bool isRegistered, bool isNoticed)
    {
        DataModels.Get<UserSession>().Login = new Login { Password = password };
        privacy.State.LegalState.State = isRegistered ? LegalProcessState.Completed : LegalProcessState.RequiresYearOfBirth;

        Assert.Equal(isNoticed, await CheckForPassword.Instance.HasPasswordIn(text, CancellationToken.None));
    }

    [Fact]
    public void The_player_decides_whether_his_text_is_sent()
    {
        AddTemplate("zep_generic_flex_popup", """{ "name": "Popup", "rect": "stretch", "components": ["GenericFlexPopupView"] }""");
        var answers = new List<(bool Send, string Text)>();

        CheckForPassword.Instance.OpenPasswordWarningPopup("text", (send, text) => answers.Add((send, text)));
        var view = Managers.UIManager.GetLayer("Front")!.SceneObject.GetInChildren<GenericFlexPopupView>()!;
        var popup = view.ViewModel!;
        popup.AcceptCommand.Execute();
        popup.DeclineCommand.Execute();
        Script.RunFrames();

        Assert.Equal([(false, ""), (true, "text")], answers);
        Assert.Equal(("ZEP_PASSWORD_WARNING_TITLE", "ZEP_SEND_ANYWAY"), (popup.Header, popup.Decline));
        Assert.False(view.IsAlive());
    }

    private sealed class Defaults : IConfigProvider
    {
        public T Get<T>(string key, T defaultValue) => defaultValue;
    }
}
