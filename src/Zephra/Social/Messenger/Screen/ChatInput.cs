using Zephra.Account;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>The lower part of a chat: the input field with its button, and notices that tell why the player cannot write.</summary>
internal sealed class ChatInput
{
    private const float SpammerSeconds = 5f;
    private const int TooltipPadding = -3;

    private const string MessageField = "9e346e1e-c120-4212-9095-3cb0ea4ff891";
    private const string SendButton = "0bf83cbc-4d0f-4ea3-b8e0-2ba6f4d84feb";
    private const string Notices = "11e6ba09-514e-4986-b775-c9dd4b4d9584";
    private const string CannotWriteButton = "cdd674eb-96be-4d4a-a062-cc2b7fc6f49b";
    private const string PartnerCannotReadButton = "c852d476-fd3a-4ce7-946b-9d9ecd764f18";
    private const string TooFastButton = "a9ab5a27-6b95-4122-9932-4c6fb8253b81";

    private readonly Messenger screen;
    private readonly InputFieldUI inputField;
    private readonly ButtonUI sendButton;
    private readonly ContainerUI cannotWriteContainer;
    private readonly ButtonUI cannotWriteButton;
    private readonly ButtonUI friendCannotWriteButton;
    private readonly ButtonUI cannotWriteSpammerButton;

    private int refusals;
    private bool isOffered;

    public ChatInput(Messenger screen, Action send)
    {
        this.screen = screen;
        inputField = screen.Part<InputFieldUI>(MessageField);
        sendButton = screen.Part<ButtonUI>(SendButton);
        cannotWriteContainer = screen.Part<ContainerUI>(Notices);
        cannotWriteButton = screen.Part<ButtonUI>(CannotWriteButton);
        friendCannotWriteButton = screen.Part<ButtonUI>(PartnerCannotReadButton);
        cannotWriteSpammerButton = screen.Part<ButtonUI>(TooFastButton);

        cannotWriteButton.Clicked += static () => AccountGate.Offer(Wish.Chat);
        sendButton.Clicked += Submit;
        inputField.OnSubmit += Submit;
        inputField.InputField.Selected.Add(_ => OnInputFieldSelected());
        inputField.InputField.Deselected.Add(_ => StaySafe.TryHide(Feature.ChatPrivate));
        inputField.InputField.Changed.Add(OnInputFieldValueChanged);
        Reset();

        void Submit()
        {
            StaySafe.TryHide(Feature.ChatPrivate);
            send();
        }
    }

    public enum Obstacle
    {
        None,
        Sender,
        Receiver,
    }

    public string Text
    {
        get => inputField.GetEnteredText();
        set
        {
            inputField.SetTextWithoutNotify(value);
            inputField.InputField.MoveToEnd();
        }
    }

    private static IStaySafeTooltipTracker StaySafe => ServiceLocator.GetInstance<IStaySafeTooltipTracker>();

    /// <summary>Clears and hides the input field until it is known whether the player may write.</summary>
    public void Reset()
    {
        Show(Obstacle.None);
        Text = "";
        inputField.Visible = false;
        sendButton.Visible = false;
        StaySafe.TryHide(Feature.ChatPrivate);
    }

    /// <summary>Shows the field, or says why the player cannot write. What he has begun stays in the field.</summary>
    public void Show(Obstacle obstacle)
    {
        var line = AccountGate.LineFor(Wish.Chat);
        cannotWriteButton.SetLocalizeKey(line?.Key ?? "ZEP_MESSENGER_CANNOT_WRITE", line?.Arguments);
        inputField.Visible = sendButton.Visible = obstacle == Obstacle.None;
        cannotWriteContainer.Visible = obstacle != Obstacle.None;
        cannotWriteButton.Visible = obstacle == Obstacle.Sender;
        friendCannotWriteButton.Visible = obstacle == Obstacle.Receiver;
        cannotWriteSpammerButton.Visible = false;
    }

    public async Task ShowSpammerNotice(CancellationToken ct)
    {
        var number = ++refusals;
        cannotWriteContainer.Visible = cannotWriteSpammerButton.Visible = true;
        await App.Loop.Seconds(SpammerSeconds, ct);
        if (number == refusals && cannotWriteSpammerButton.Visible)
        {
            cannotWriteSpammerButton.Visible = false;
            cannotWriteContainer.Visible = !inputField.Visible;
        }
    }

    /// <summary>Removes a sent text from the field, but keeps what the player has typed since.</summary>
    public void TakeOut(string sent)
    {
        if (Text.StartsWith(sent, StringComparison.Ordinal))
            Text = Text[sent.Length..];
        KeepTyping();
    }

    /// <summary>
    /// Focuses the field when a chat opens, except on phones. The safety reminder appears only when the player begins to type, so that it does
    /// not cover the messages.
    /// </summary>
    public void OfferTyping()
    {
        isOffered = inputField.Visible && !Platform.IsMobile;
        if (isOffered)
            inputField.SetFocus();
    }

    /// <summary>After a message was sent: closes the on-screen keyboard of a phone; on other machines the player can go on typing.</summary>
    public void KeepTyping()
    {
        if (Platform.IsMobile)
            StopTyping();
        else
            inputField.SetFocus();
    }

    public void StopTyping()
    {
        if (!App.Events.IsChangingSelection)
            App.Events.Select(null);
    }

    private void OnInputFieldSelected()
    {
        if (!isOffered)
            RemindToStaySafe();
        isOffered = false;
    }

    private void RemindToStaySafe() => StaySafe
        .Show(Feature.ChatPrivate, inputField.RectTransform, Direction.Left, TooltipPadding, screen.Lifetime)
        .Detach("The player was not reminded to stay safe");

    private void OnInputFieldValueChanged(string text)
    {
        RemindToStaySafe();
        inputField.InputField.TranslateSmiley(checkLastWord: false);
    }
}
