using Engine.UI;
using Zephra.Account;
using Zephra.Social;
using Zephra.UI;

namespace Zephra.Tests.UI;

public sealed class ChatFeedTests : ScreenFixture
{
    private readonly KnownPrivacy privacy;
    private readonly List<TaskCompletionSource<bool>> questions = [];
    private readonly TestChat chat;

    public ChatFeedTests()
    {
        privacy = new SlowPrivacy(questions).Install();
        DataModels.Get<UserSession>().Login = new Login { Id = "login" };
        DataModels.Get<UserSession>().Profile = new Profile("anna") { Login = "login" };
        WriteContent("templates/chat.json", """
            {
              "name": "chat", "rect": "center 300 200",
              "components": [{ "type": "TestChat", "fields": {
                "chatSceneObject": "#area", "chatHistorySceneObject": "#history", "chatFeedButton": "#toggle", "chatFeedGuestBlockerButton": "#blocker",
                "scrollView": "#history", "inputFieldPlaceholderLocalizer": "#placeholder" } }],
              "children": [
                { "name": "area", "id": "area", "active": false, "components": ["TextGraphic", { "type": "TemplateLocalize", "id": "placeholder" }] },
                { "name": "history", "id": "history", "active": false, "components": [{ "type": "DynamicScrollView", "fields": { "visibleElementsMask": "#history", "content": "#history" } }] },
                { "name": "toggle", "id": "toggle", "rect": "center 50", "components": ["Image", "Button"] },
                { "name": "blocker", "id": "blocker", "rect": "top 0 0 50 50", "active": false, "components": ["Image", "Button"] }
              ]
            }
            """);
        chat = App.Resources.Load<Template>("templates/chat").Instantiate(Managers.UIManager.GetLayer("Front")).Get<TestChat>()!;
        Script.RunFrames();
    }

    private Action? PermissionsUpdated => privacy.PermissionsUpdated;

    private bool IsBlocked => chat.Transform.Find("blocker")!.SceneObject.ActiveSelf;

    private string? Placeholder => chat.SceneObject.GetInChildren<Zephra.Assets.TemplateLocalize>(includeInactive: true)!.Key;

    [Fact]
    public void Only_the_newest_answer_decides_who_may_write()
    {
        PermissionsUpdated!();
        PermissionsUpdated();
        questions[1].SetResult(false);
        Script.RunFrames();
        questions[0].SetResult(true);
        Script.RunFrames();
        Assert.Equal((true, "may not"), (IsBlocked, Placeholder));

        PermissionsUpdated();
        questions[2].SetResult(true);
        Script.RunFrames();
        Assert.Equal((false, "may"), (IsBlocked, Placeholder));

        DataModels.Get<UserSession>().Login!.IsGuest = true;
        PermissionsUpdated();
        Assert.True(IsBlocked);
        Assert.Equal(3, questions.Count);
    }

    [Fact]
    public void The_history_opens_and_closes_and_a_feed_that_goes_leaves_nothing_behind()
    {
        Script.Pointer.Click(chat.Transform.Find("toggle")!.SceneObject.Get<Button>()!);
        Assert.True(chat.IsChatHistoryVisible());
        Assert.True(chat.Transform.Find("history")!.SceneObject.ActiveSelf);
        chat.OnlyToggle();
        Assert.False(chat.IsChatHistoryVisible());
        chat.AddMessage(null);
        Assert.Equal("Can not add message to chat because it's null", Assert.Single(Reported.Errors));

        IView? gone = null;
        chat.Destroyed += view => gone = view;
        PermissionsUpdated!();
        chat.SceneObject.DestroyNow();
        questions[0].SetCanceled();
        Script.RunFrames();
        Assert.Same(chat, gone);
        Assert.DoesNotContain(PermissionsUpdated?.GetInvocationList() ?? [], receiver => receiver.Target == chat);
        Assert.Empty(Reported.Exceptions);
    }

    private sealed class SlowPrivacy(List<TaskCompletionSource<bool>> questions) : KnownPrivacy
    {
        public override async Task<PermissionState> GetPermissionStateForFeature(string featureName, CancellationToken ct)
        {
            Assert.Equal("allow_chat", featureName);
            questions.Add(new TaskCompletionSource<bool>());
            return await questions[^1].Task ? PermissionState.Yes : PermissionState.No;
        }
    }
}

public sealed class TestChat : ZephraChatFeedView
{
    protected override string PlaceholderLocalizeKeyChatEnabled => "may";

    protected override string PlaceholderLocalizeKeyChatDisabled => "may not";

    public void OnlyToggle() => OnUserToggledChatHistoryVisibility();

    protected override IDynamicScrollViewElement GetScrollViewElementByMessage(IChatFeedMessage message) => throw new NotSupportedException();

    protected override void HandleChatGuestBlockerButtonClicked()
    {
    }
}
