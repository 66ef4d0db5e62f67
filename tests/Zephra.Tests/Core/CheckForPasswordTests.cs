using Zephra.Privacy;
using Zephra.Session;
using Zephra.SignIn;
using Zephra.UI;
using Zephra.Views;

namespace Zephra.Tests;

public sealed class CheckForPasswordTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly FakeViews views = new();
    private readonly Player player = new();

    public CheckForPasswordTests()
    {
        PlainTexts.Install();
        var injector = ServiceLocator.GetInstance<IInjector>();
        injector.Register<IViewManager>(views);
        injector.Register<IPrivacyController>(player);
        injector.Register<IConfigProvider>(player);
    }

    public void Dispose() => runtime.Dispose();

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
        player.IsRegistered = isRegistered;

        Assert.Equal(isNoticed, await CheckForPassword.Instance.HasPasswordIn(text, CancellationToken.None));
    }

    [Fact]
    public void The_player_decides_whether_his_text_is_sent()
    {
        var answers = new List<(bool Send, string Text)>();

        CheckForPassword.Instance.OpenPasswordWarningPopup("text", (send, text) => answers.Add((send, text)));
        var popup = views.Opened!.ViewModel!;
        popup.AcceptCommand!.Execute();
        popup.DeclineCommand!.Execute();
        runtime.Loop.Step(0.02);

        Assert.Equal([(false, ""), (true, "text")], answers);
        Assert.Equal(("Front", "ZEP_PASSWORD_WARNING_TITLE", "ZEP_SEND_ANYWAY"), (views.Layer, popup.Header, popup.Decline));
        Assert.False(views.Opened.IsAlive());
    }

    private sealed class Player : IPrivacyController, IConfigProvider
    {
        public bool IsRegistered { get; set; }

        public Task<UserPrivacyState> GetPrivacyState(CancellationToken ct) => Task.FromResult(new UserPrivacyState());

        public Task<bool> UserIsAllowedToOpenFeature(string featureName, CancellationToken ct) => Task.FromResult(false);

        public Task<bool> UserCompletedRegistration(CancellationToken ct) => Task.FromResult(IsRegistered);

        public Task<bool> UserIsUnderage(CancellationToken ct) => Task.FromResult(false);

        public T Get<T>(string key, T defaultValue) => defaultValue;
    }

    private sealed class FakeViews : IViewManager
    {
        public GenericFlexPopupView? Opened { get; private set; }

        public string? Layer { get; private set; }

        public Task<T?> OpenTemplateAsync<T>(string address, string layerName, CancellationToken token)
            where T : class, IView
        {
            Layer = layerName;
            Opened = new SceneObject(address).AddComponent<GenericFlexPopupView>();
            return Task.FromResult(Opened as T);
        }

        public Task<T?> OpenTemplateAsync<T>(string address, Transform? parent, CancellationToken token)
            where T : class, IView => throw new NotSupportedException();

        public Task<T?> OpenPersistentTemplateAsync<T>(string address, string layerName, CancellationToken token)
            where T : class, IView => throw new NotSupportedException();

        public Task<T?> OpenPersistentTemplateAsync<T>(string address, Transform? parent, CancellationToken token)
            where T : class, IView => throw new NotSupportedException();

        public void CloseAll(bool force)
        {
        }
    }
}
