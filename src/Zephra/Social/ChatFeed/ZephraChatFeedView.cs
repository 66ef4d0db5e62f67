using Engine.UI;
using Zephra.Account;
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>A chat with a history that the player opens and closes, and a blocker over the field of those who may not write.</summary>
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

    /// <summary>The feed stays open; the room that it belongs to takes it away.</summary>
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

    /// <summary>Guests may not, and are not asked about.</summary>
    public async Task<bool> IsAllowedToChat(CancellationToken cancellationToken) =>
        !IsGuest && await privacyController!.UserIsAllowedToOpenFeature(UserPermission.Chat, cancellationToken);

    /// <summary>Blocks or frees the field. Of checks that overlap only the newest counts.</summary>
    public async void CheckPermissionAndUpdateChatAccessibility()
    {
        var check = ++newestCheck;
        if (IsGuest)
        {
            ChatFeedGuestBlockerButton.SceneObject.SetActive(true);
            return;
        }

        try
        {
            var isAllowed = await IsAllowedToChat(cts.Token);
            if (check != newestCheck)
                return;

            ChatFeedGuestBlockerButton.SceneObject.SetActive(!isAllowed);
            InputFieldPlaceholderLocalizer.SetKeyAndFormat(isAllowed ? PlaceholderLocalizeKeyChatEnabled : PlaceholderLocalizeKeyChatDisabled);
        }
        catch (OperationCanceledException)
        {
            // The feed is gone.
        }
        catch (Exception e)
        {
            Report.Exception(e);
        }
    }

    protected abstract IDynamicScrollViewElement GetScrollViewElementByMessage(IChatFeedMessage message);

    protected abstract void HandleChatGuestBlockerButtonClicked();

    protected virtual void Initialize()
    {
        privacyController = ServiceLocator.GetInstance<IPrivacyController>();
        ChatFeedGuestBlockerButton.Clicked.Add(HandleChatGuestBlockerButtonClicked);
        ChatFeedButton.Clicked.Add(OnUserToggledChatHistoryVisibility);
        ServiceLocator.GetInstance<IPrivacyService>().PermissionsUpdated += CheckPermissionAndUpdateChatAccessibility;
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
}
