using Engine.UI;
using Zephra.Account;
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>
/// A chat whose history the player can open and close. While he may not write, the field says what he can do about it, and a click on it leads there.
/// </summary>
public abstract class ZephraChatFeedView : Component, IView
{
    private bool isChatHistoryVisible;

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

    /// <summary>The key of what the empty field says to those who may write.</summary>
    protected abstract string PlaceholderLocalizeKeyChatEnabled { get; }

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

    /// <summary>Blocks or unblocks the input field, depending on whether the player may chat.</summary>
    public virtual void CheckPermissionAndUpdateChatAccessibility()
    {
        var line = AccountGate.LineFor(Wish.Chat);
        ChatFeedGuestBlockerButton.SceneObject.SetActive(line is not null);
        InputFieldPlaceholderLocalizer.SetKeyAndFormat(line?.Key ?? PlaceholderLocalizeKeyChatEnabled, line?.Arguments);
    }

    protected abstract IDynamicScrollViewElement GetScrollViewElementByMessage(IChatFeedMessage message);

    protected abstract void HandleChatGuestBlockerButtonClicked();

    protected virtual void Initialize()
    {
        ChatFeedGuestBlockerButton.Clicked.Add(HandleChatGuestBlockerButtonClicked);
        ChatFeedButton.Clicked.Add(OnUserToggledChatHistoryVisibility);
        this.Listen<StandingEvent>(_ => CheckPermissionAndUpdateChatAccessibility());
        SetChatVisible(true);
    }

    protected virtual void OnUserToggledChatHistoryVisibility() => SetChatHistoryVisible(!isChatHistoryVisible);

    protected virtual void OnDeinitialize() => Receivers.Tell(Destroyed, (IView)this, static (receiver, view) => receiver(view));

    protected sealed override void OnStarted() => Initialize();

    /// <summary>A dragged history stays under the pointer, however large the window shows it.</summary>
    protected sealed override void OnFrame() => ScrollView.DragPower = 1f / this.GetRootCanvas()!.ScaleFactor;

    protected sealed override void OnRemoved() => OnDeinitialize();
}
