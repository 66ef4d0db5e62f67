using Vyx2.UI;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Shows a conversation over the game and reports the player's answers. Only one conversation is open at a time.</summary>
public class ConversationPopup
{
    private const string BubbleContainer = "BubbleContainer";

    private static readonly StaticState<ConversationPopup?> Current = new(() => null);

    private readonly CancellationTokenSource end = new();
    private readonly ConversationAssets assets = new();
    private readonly string? overrideLayer;
    private readonly ConversationSide left;
    private readonly ConversationSide right;

    /// <summary>Actions that undo what the present page has changed. Run before the next page is shown.</summary>
    private readonly List<Action> pageEnd = [];

    /// <summary>The parts that the present page does not need. They stay hidden while the conversation fades out.</summary>
    private readonly List<SceneObject> hiddenParts = [];

    private Action<ConversationPopup>? loaded;
    private string layoutName = "";
    private string bubbleName = "";
    private bool isClosed;

    protected ConversationPopup(string conversationId, string? overrideLayer)
    {
        (ConversationId, this.overrideLayer) = (conversationId, overrideLayer);
        (left, right) = (ConversationSide.Left(assets), ConversationSide.Right(assets));
    }

    /// <summary>Raised once when the conversation ends. Not raised if it is closed without dispatching events.</summary>
    public event Action? OnClosed;

    /// <summary>
    /// Raised for each page that is shown. If one is shown already, a new handler is called at once, because a conversation whose files are in memory is
    /// there when the call that opens it returns.
    /// </summary>
    public event Action<ConversationPopup>? OnLoaded
    {
        add
        {
            loaded += value;
            if (RootUi.IsAlive())
                value?.Invoke(this);
        }
        remove => loaded -= value;
    }

    public string ConversationId { get; }

    /// <summary>Whether no page has been shown yet.</summary>
    public bool IsLoading => !isClosed && RootUi is null;

    /// <summary>The speech bubble of the present page.</summary>
    public RectTransform? RootUi { get; private set; }

    /// <summary>The object that contains the whole conversation. Move this one to move the conversation.</summary>
    public RectTransform? TopLevel => RootUi.OrNull()?.Parent?.Parent as RectTransform;

    protected UILoadable? Bubble => assets.Screen(bubbleName);

    /// <summary>Opens a conversation and closes the present one. If it is already open, nothing changes.</summary>
    /// <param name="conversationId">Name of the conversation's file.</param>
    /// <param name="overrideLayer">The UI layer. If null or empty, the layer set in the file is used.</param>
    public static ConversationPopup ShowConversation(string conversationId, string? overrideLayer = null) =>
        Current.Value is { } open && open.ConversationId == conversationId ? open : Open(new ConversationPopup(conversationId, overrideLayer));

    /// <summary>Waits until no conversation is open.</summary>
    public static Task UntilSilence(CancellationToken token) => App.Loop.Until(static () => Current.Value is null, token);

    /// <summary>Closes the conversation. If its file says so, this counts as an answer of the player.</summary>
    public void Close() => Close(dispatchEvents: true);

    public void Close(bool dispatchEvents)
    {
        if (isClosed)
            return;

        var config = assets.Config;
        Clean();
        if (!dispatchEvents)
            return;

        if (config is { OnCloseDispatchEvent: true })
            DispatchEvent(config.OnCloseDispatchedEvent, config.OnCloseEventData);
        ReportClosed();
    }

    public void ShowPageById(int pageId)
    {
        if (assets.Config?.Pages.Find(page => page.Id == pageId) is { } page)
            ShowPage(page);
        else
            Report.Error("Could not find page with ID " + pageId);
    }

    /// <summary>Closes this conversation and opens another one in the same layer.</summary>
    public void OpenConversation(string conversationConfigName)
    {
        Close();
        ShowConversation(conversationConfigName, assets.Layer);
    }

    protected static ConversationPopup? GetCurrent() => Current.Value;

    protected static T Open<T>(T popup)
        where T : ConversationPopup
    {
        Current.Value?.Close();
        Current.Value = popup;
        popup.Show().Detach("A conversation has ended badly");
        return popup;
    }

    /// <summary>Called after the first page is shown.</summary>
    protected virtual void InnerLoad()
    {
    }

    protected virtual void ShowPage(ConversationPage page)
    {
        EndPage();
        hiddenParts.ForEach(static part => part.OrNull()?.SetActive(true));
        hiddenParts.Clear();
        SwapScreen(ref layoutName, page.OverrideLayoutLoadable);
        SwapScreen(ref bubbleName, page.OverrideBubbleLoadable);
        if (assets.Screen(layoutName) is not { } layout || Bubble is not { } bubble)
        {
            Report.Error($"Could not open conversation, layout {layoutName} or bubble {bubbleName} is not found: {ConversationId}");

            // Otherwise its overlay would stay on the screen without anything to click.
            if (!isClosed)
            {
                Clean();
                ReportClosed();
            }

            return;
        }

        if (layout.GetComponentByName<UIBase>(BubbleContainer) is { } place)
            UIUtility.AddInPlaceholder(bubble.RectTransform, place.RectTransform);
        ConversationPageContent.ShowTexts(bubble, page);
        ShowAvatars(layout, page);
        pageEnd.AddRange(ConversationPageContent.FillContainers(assets, layout, page));
        hiddenParts.AddRange(ConversationPageContent.HideParts(layout, bubble, page));
        foreach (var settings in page.ButtonSettings)
            SetUpButton(bubble, settings);

        RootUi = bubble.RectTransform;
        Receivers.Tell(loaded, receiver => receiver(this));
        FlowEvents.Raise(VYXEvents.ConversationOpened, ConversationId);
    }

    private async Task Show()
    {
        try
        {
            App.Scenes.ActiveChanged += OnSceneChanged;
            await assets.Load(ConversationId, overrideLayer, end.Token);
            var config = assets.Config!;
            (layoutName, bubbleName) = (config.LayoutLoadable, config.BubbleLoadable);
            assets.Screen(layoutName)?.Show(withTransition: true);
            Bubble?.Show(withTransition: true);
            ShowPage(config.Pages[0]);
            end.Token.ThrowIfCancellationRequested();
            InnerLoad();
            if (config.AutoCloseInSeconds <= 0f)
                return;

            await App.Loop.Seconds(config.AutoCloseInSeconds, end.Token);
            Close();
        }
        catch (OperationCanceledException)
        {
            // The conversation was closed before it had loaded or before its time was over.
        }
        catch (Exception e)
        {
            Report.Exception(e, $"ConversationPopup failed, conversation id: '{ConversationId}'");
            if (isClosed)
                return;

            Clean();
            ReportClosed();
        }
    }

    private void ShowAvatars(UILoadable layout, ConversationPage page)
    {
        var config = assets.Config!;
        if (page.AvatarLeft)
            left.Show(layout, page.AvatarLeftOverride, config.AvatarLeftFields);
        else
            left.Hide(layout);

        if (page.AvatarRight)
            right.Show(layout, page.AvatarRightOverride, config.AvatarRightFields);
        else
            right.Hide(layout);
    }

    private void SwapScreen(ref string name, string? wanted)
    {
        if (string.IsNullOrEmpty(wanted) || wanted == name)
            return;

        assets.Screen(name)?.Hide(withTransition: true);
        name = wanted;
        assets.Screen(name)?.Show(withTransition: true);
    }

    /// <summary>Connects a button with its actions. All of them run on a click, even if the first one closes the conversation.</summary>
    private void SetUpButton(UILoadable bubble, ButtonSettings settings)
    {
        if (bubble.GetComponentByName<ButtonUI>(settings.Button) is not { } button)
        {
            Report.Error($"Tried to add an event listener to a non existing button, maybe your layout doesnt actually have a button with this name? {settings.Button}");
            return;
        }

        if (settings.ButtonOptions.HasFlag(ButtonOptions.ButtonText))
            button.SetLocalizeKey(settings.ButtonLocale);
        AddHandler(ButtonOptions.CloseConversation, Close);
        AddHandler(ButtonOptions.OpenPage, () => ShowPageById(settings.OpenPageId));
        AddHandler(ButtonOptions.OpenConversation, () => OpenConversation(settings.OpenConversation!));
        AddHandler(ButtonOptions.DispatchEvent, () => DispatchEvent(settings.DispatchEvent, settings.EventData));

        void AddHandler(ButtonOptions option, Action handler)
        {
            if (!settings.ButtonOptions.HasFlag(option))
                return;

            button.Clicked += handler;
            pageEnd.Add(() => button.OrNull()?.Clicked -= handler);
        }
    }

    private void DispatchEvent(ConversationEventType type, string? data)
    {
        FlowEvents.Raise(VYXEvents.ConversationResult, (ConversationId, type, data));
        EventBus.Instance.Publish(new ConversationEvent(type, ConversationId, data));
    }

    private void OnSceneChanged(Scene before, Scene after) => Close();

    private void EndPage()
    {
        pageEnd.ForEach(undo => undo());
        pageEnd.Clear();
    }

    private void Clean()
    {
        isClosed = true;
        App.Scenes.ActiveChanged -= OnSceneChanged;
        if (Current.Value == this)
            Current.Value = null;
        end.Cancel();
        EndPage();
        assets.Destroy();
    }

    private void ReportClosed()
    {
        Receivers.Tell(OnClosed, receiver => receiver());
        FlowEvents.Raise(VYXEvents.ConversationClosed, ConversationId);
    }
}
