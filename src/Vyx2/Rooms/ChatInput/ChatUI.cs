/*
 * Connects the chat parts of a layout to their behaviour. OnLoaded looks the parts up, prepares
 * the sender and attaches the click handlers; a part may be absent, so the fields stay nullable
 * and later uses check for that. CheckPermission sets the guest blocker and the field's
 * placeholder, and runs again on a StandingEvent and on Reinitialize. SetChatLogVisibility is the
 * single way to open or close the log and also reports the change.
 */
using System.Numerics;
using Vyx2.Account;
using Vyx2.Hud;
using Vyx2.MiniGames;
using Zephra.Account;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>The chat bar for screens that are built from layout files.</summary>
public sealed class ChatUI : UILoadable, IReinitializableUI
{
    public const int MINIGAME_CHAT_FEED_TEXT_LIMIT = 60;
    public const int DEFAULT_CHAT_FEED_TEXT_LIMIT = 150;

    private const string InputField = "5fd71810-4f16-457e-90ff-79f26bbe6141";
    private const string Counter = "c4215387-52fb-4ce7-bc51-49ba8009b73f";
    private const string Feed = "99ee6b71-6d20-4f3e-9ab0-818050f93b3d";
    private const string LogContainer = "48d79a9b-81b8-488d-94c9-8be3aa414a50";
    private const string LogButton = "b847320a-7f99-45e0-a2c3-c7cf24664759";
    private const string GuestBlockerButton = "ec40f231-d726-46d6-8920-626f65129230";

    private ContainerUI? chatFeedContainer;
    private ButtonUI? chatFeedButton;
    private ButtonUI? chatFeedGuestBlockerButton;
    private InputFieldUI? inputFieldUi;
    private ChatFeedUI? chatFeedUI;
    private SendChatMessage? sender;
    /// <summary>
    /// True until the log's visibility is first set on a loaded container. That call only
    /// establishes the starting state and must not be reported as the player closing the history.
    /// </summary>
    private bool preventQuillfenOnInitialization = true;

    public void Reinitialize()
    {
        SetChatLogVisibility(false);
        // Before loading there is no feed to clear, and OnLoaded checks the permission itself.
        if (chatFeedUI is null)
            return;

        chatFeedUI.Clear();
        CheckPermission();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "main_ui_chat";
    }

    protected override void OnStart()
    {
        base.OnStart();
        // App.Scenes outlives this bar, so OnDisposed has to detach the handler.
        App.Scenes.Loaded += OnSceneLoaded;
        this.Listen<ToggleChatInputEvent>(OnToggleChatInput);
        this.Listen<StandingEvent>(_ => CheckPermission());
    }

    protected override void OnLoaded()
    {
        base.OnLoaded();
        inputFieldUi = GetComponentById<InputFieldUI>(InputField);
        chatFeedUI = GetComponentById<ChatFeedUI>(Feed);
        chatFeedContainer = GetComponentById<ContainerUI>(LogContainer);
        chatFeedButton = GetComponentById<ButtonUI>(LogButton);
        chatFeedGuestBlockerButton = GetComponentById<ButtonUI>(GuestBlockerButton);
        if (inputFieldUi is not null)
        {
            // A sender already on the scene object is reused, so that there are not two for one
            // field.
            sender = SceneObject.Get<SendChatMessage>() ?? SceneObject.AddComponent<SendChatMessage>();
            (sender.InputTextLimit, sender.QuillfenFeatureName) = (DEFAULT_CHAT_FEED_TEXT_LIMIT, ChatHosting.FeatureName);
            (sender.InputField, sender.ChatFeedCounter) = (inputFieldUi.InputField, GetComponentById<TextUI>(Counter)?.Text);
            // Runs after the limit, field and counter have been assigned.
            sender.Setup();
        }

        CheckPermission();
        chatFeedGuestBlockerButton?.Clicked += ChatHosting.OfferWayOut;
        chatFeedButton?.Clicked += ToggleChatFeed;
        SetChatLogVisibility(false);
    }

    protected override void OnDisposed()
    {
        chatFeedGuestBlockerButton?.Clicked -= ChatHosting.OfferWayOut;
        chatFeedButton?.Clicked -= ToggleChatFeed;
        App.Scenes.Loaded -= OnSceneLoaded;
        base.OnDisposed();
    }

    private void CheckPermission()
    {
        // A null line means that the player may write: the blocker is hidden and the usual
        // placeholder appears. Otherwise the line supplies the placeholder and the blocker takes
        // the clicks.
        var line = AccountGate.LineFor(Wish.Chat);
        chatFeedGuestBlockerButton?.Visible = line is not null;
        inputFieldUi?.DefaultText.SetLocalizeKey(line?.Key ?? "VYX2_CHATFEED_TEXTBAR", line?.Arguments);
    }

    /// <summary>
    /// A missing container compares as null == false, which is false, so the call asks for hiding
    /// and returns without effect.
    /// </summary>
    private void ToggleChatFeed() => SetChatLogVisibility(chatFeedContainer?.Visible == false);

    private void SetChatLogVisibility(bool visible)
    {
        if (chatFeedContainer is null)
            return;

        // Scale and Visible must change together, because ToggleChatFeed reads only Visible to
        // choose the next state.
        chatFeedContainer.Transform.LocalScale = visible ? Vector3.One : Vector3.Zero;
        chatFeedContainer.Visible = visible;
        if (!preventQuillfenOnInitialization)
            ChatHosting.ReportHistory(visible, Lifetime);
        // Not reached while the container is missing, so an early Reinitialize does not use up the
        // one unreported call.
        preventQuillfenOnInitialization = false;
    }

    /// <summary>
    /// Without an input field there is no sender and nothing happens. A mini-game scene gets a
    /// limit of 60, any other scene 150.
    /// </summary>
    private void OnSceneLoaded(Scene scene) =>
        sender.OrNull()?.Restart(MiniGameHelper.IsMiniGameScene(scene.Name) ? MINIGAME_CHAT_FEED_TEXT_LIMIT : DEFAULT_CHAT_FEED_TEXT_LIMIT);

    /// <summary>
    /// Switches the whole scene object, and so the log along with the input field.
    /// </summary>
    private void OnToggleChatInput(ToggleChatInputEvent e) => SceneObject.SetActive(e.Enable);
}
