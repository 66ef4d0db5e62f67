using Engine.UI;
using Zephra.Account;
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>A chat whose history the player can open and close. A button covers the input field if he is not allowed to write.</summary>
public abstract class ZephraChatFeedView : Component, IView
{
    private readonly CancellationTokenSource cts = new();
    private IPrivacyController? privacyController;
    private bool isChatHistoryVisible;
    private int newestCheck;

    public virtual event Action<IView>? Destroyed;

    [Authored]
    protected SceneObject ChatSceneObject { get; private set; } = null!;

    [Authored]
    protected SceneObject ChatHistorySceneObject { get; private set; } = null!;

    [Authored]
    protected Button ChatFeedButton { get; private set; } = null!;

    [Authored]
    protected Button ChatFeedGuestBlockerButton { get; private set; } = null!;

    [Authored]
    protected DynamicScrollView ScrollView { get; private set; } = null!;

    [Authored]
    protected TemplateLocalize InputFieldPlaceholderLocalizer { get; private set; } = null!;

    protected abstract string PlaceholderLocalizeKeyChatEnabled { get; }

    protected abstract string PlaceholderLocalizeKeyChatDisabled { get; }

    private static bool IsGuest => DataModels.Get<UserSession>().Profile?.IsGuest() != false;

    /// <summary>Does nothing: the chat stays open until its room removes it.</summary>
    public virtual void Close()
    {
    }

    public virtual void SetParent(Transform? parent) => Transform.SetParent(parent);

    public void SetChatVisible(bool visible) => ChatSceneObject.SetActive(visible);

    public bool IsChatHistoryVisible() => isChatHistoryVisible;

    public void SetChatHistoryVisible(bool value)
    {
        isChatHistoryVisible = value;
        ChatHistorySceneObject.SetActive(value);
        ChatFeedButton.AnswersEscape = value;
    }

    public void AddMessage(IChatFeedMessage? messageData)
    {
        if (messageData is null)
            Report.Error("Can not add message to chat because it's null");
        else
            ScrollView.AddElement(GetScrollViewElementByMessage(messageData));
    }

    public void Clear() => ScrollView.Clear();

    /// <summary>Whether the player may chat. Always false for guests, without a request.</summary>
    public async Task<bool> IsAllowedToChat(CancellationToken cancellationToken) =>
        !IsGuest && await privacyController!.UserIsAllowedToOpenFeature(UserPermission.Chat, cancellationToken);

    /// <summary>Checks whether the player may chat, and blocks or unblocks the input field. If checks overlap, only the latest one counts.</summary>
    public void CheckPermissionAndUpdateChatAccessibility() => UpdateChatAccessibility().Detach("It is not known whether the player may chat");

    protected abstract IDynamicScrollViewElement GetScrollViewElementByMessage(IChatFeedMessage message);

    protected abstract void HandleChatGuestBlockerButtonClicked();

    protected virtual void Initialize()
    {
        privacyController = ServiceLocator.GetInstance<IPrivacyController>();
        ChatFeedGuestBlockerButton.Clicked.Add(HandleChatGuestBlockerButtonClicked);
        ChatFeedButton.Clicked.Add(OnUserToggledChatHistoryVisibility);
        ServiceLocator.GetInstance<IPrivacyService>().PermissionsUpdated += CheckPermissionAndUpdateChatAccessibility;
        this.Listen<StandingEvent>(_ => CheckPermissionAndUpdateChatAccessibility());
        SetChatVisible(true);
    }

    protected virtual void OnUserToggledChatHistoryVisibility() => SetChatHistoryVisible(!isChatHistoryVisible);

    protected virtual void OnDeinitialize()
    {
        cts.Cancel();
        cts.Dispose();
        if (privacyController is not null)
            ServiceLocator.GetInstance<IPrivacyService>().PermissionsUpdated -= CheckPermissionAndUpdateChatAccessibility;
        Receivers.Tell(Destroyed, (IView)this, static (receiver, view) => receiver(view));
    }

    protected sealed override void OnStarted() => Initialize();

    protected sealed override void OnRemoved() => OnDeinitialize();

    private async Task UpdateChatAccessibility()
    {
        var check = ++newestCheck;
        var isAllowed = await IsAllowedToChat(cts.Token);
        if (check != newestCheck)
            return;

        ChatFeedGuestBlockerButton.SceneObject.SetActive(!isAllowed);
        var (key, arguments) = AccountGate.LineFor(Wish.Chat) ?? (isAllowed ? PlaceholderLocalizeKeyChatEnabled : PlaceholderLocalizeKeyChatDisabled, null);
        InputFieldPlaceholderLocalizer.SetKeyAndFormat(key, arguments);
    }
}
