using Engine.Text;
using Engine.UI;
using Vyx2.Rooms;
using Zephra.Account;
using Zephra.Social;

namespace Vyx2.Tests.Rooms;

public sealed class ChatInputTests : IDisposable
{
    private readonly Runtime runtime = new();

    public void Dispose() => runtime.Dispose();

    [Theory]
    [InlineData(false, true, "hello", "5/100")]
    [InlineData(true, true, "", "")]
    [InlineData(false, false, "", "")]
    public void Only_those_who_may_chat_can_type(bool isGuest, bool isAllowed, string text, string count)
    {
        new KnownPrivacy().Install().State.Permissions[UserPermission.Chat] = isAllowed ? PermissionState.Yes : PermissionState.No;
        var session = DataModels.Get<UserSession>();
        session.Login = new Login { Id = "login", IsGuest = isGuest };
        session.Profile = new Profile("1") { Login = "login" };
        var field = new SceneObject("field", rect: true).AddComponent<InputField>();
        var counter = new SceneObject("counter", rect: true, active: false).AddComponent<TextGraphic>();
        var input = new SceneObject("input").AddComponent<InputWithCounter>();
        input.InputField = field;
        input.ChatFeedCounter = counter;
        input.InputTextLimit = 100;
        input.Setup();

        field.Activate();
        runtime.Loop.Step(0.02);
        runtime.Input.FeedText("hello");
        runtime.Loop.Step(0.02);

        Assert.Equal((text, count, count.Length > 0), (field.Text, counter.Text, counter.SceneObject.ActiveSelf));
    }
}
