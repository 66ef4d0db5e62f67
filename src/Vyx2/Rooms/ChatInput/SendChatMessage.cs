using Vyx2.Account;
using Vyx2.Analytics;
using Vyx2.Assets;
using Vyx2.Quests;
using Zephra.Account;
using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>
/// Sends the player's messages to his room. A message appears in the chat only when the room's server sends it back. The field is open only while he
/// may write.
/// </summary>
public sealed class SendChatMessage : InputWithCounter
{
    private const string HomeScene = "MyHome";
    private const int TooltipPadding = -3;
    private const double SecondsToAnswer = 10;

    /// <summary>Lines that the room has not sent back yet, the oldest first.</summary>
    private readonly List<Line> unheard = [];

    /// <summary>What has come back into the field because nobody has got it. It follows the player into the next room.</summary>
    private string takenBack = "";
    private string quillfenFeatureSubType = "";
    private bool usingTextfield;

    /// <summary>Whether the player may write. On a slow line it takes seconds to find out, and all lines of that time wait for the same answer.</summary>
    private Task<bool> check = Task.FromResult(true);

    public string QuillfenFeatureName { get; set; } = "";

    private static IStaySafeTooltipTracker StaySafe => ServiceLocator.GetInstance<IStaySafeTooltipTracker>();

    /// <summary>Empties the field and sets the largest number of characters. Words that nobody has got stay.</summary>
    public void Restart(int limit)
    {
        var kept = InputField!.Text.StartsWith(takenBack, StringComparison.Ordinal) ? takenBack : "";
        InputField.Limit = InputTextLimit = limit;
        InputField.SetSilently("");
        ChatFeedCounter.OrNull()?.SetText("");
        if (kept.Length > 0)
            InputField.Text = kept;
        unheard.Clear();
    }

    protected override void OnCreated()
    {
        UpdateSubType();
        App.Scenes.ActiveChanged += OnActiveSceneChanged;
    }

    protected override void EnableInput()
    {
        base.EnableInput();
        InputField!.Selected.Add(InputFieldSelected);
        InputField.Deselected.Add(InputFieldDeselected);
        InputField.Changed.Add(OnInputFieldValueChanged);
        InputField.Submitted.Add(InputFieldDone);
        this.Listen<StandingEvent>(_ => OpenOrClose());
        this.Listen<ChatFeedEvent>(Hear);
        this.Listen<RoomLostEvent>(_ => LoseRoom());
        this.Listen<LogoutEvent>(_ => takenBack = "");
        OpenOrClose();
    }

    protected override void OnRemoved()
    {
        if (InputField.IsAlive())
        {
            InputField.Selected.Remove(InputFieldSelected);
            InputField.Deselected.Remove(InputFieldDeselected);
            InputField.Changed.Remove(OnInputFieldValueChanged);
            InputField.Submitted.Remove(InputFieldDone);
        }

        App.Scenes.ActiveChanged -= OnActiveSceneChanged;
        base.OnRemoved();
    }

    private void OpenOrClose() => SetClosed(!AccountGate.IsOpen(Wish.Chat));

    private void InputFieldSelected(string text) => BeginWriting(Lifetime).Detach("The chat field was not opened");

    private void InputFieldDeselected(string text)
    {
        QuillfenChatFieldUsage(false);
        StaySafe.TryHide(Feature.ChatChatroom);
    }

    private void OnInputFieldValueChanged(string text)
    {
        IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2024_be_social_write_greeting).Detach("The quest missed the player's typing");
        InputField!.TranslateSmiley(checkLastWord: false);
    }

    private void InputFieldDone(string text)
    {
        if (text.Trim().Length == 0)
            return;

        var message = EmojiSymbolTranslator.Instance.CheckTextForSmile(text.Trim(), checkLastWord: true);
        if (CheckForPassword.Instance.HasPasswordIn(message))
            CheckForPassword.Instance.OpenPasswordWarningPopup(message, OnConfirmationResult);
        else
            OnConfirmationResult(true, message);

        void OnConfirmationResult(bool result, string confirmed)
        {
            if (!this.IsAlive())
                return;

            if (result)
                Send(confirmed, text).Detach("A chat line was not sent");
            OnChatMessageSent();
        }
    }

    private async Task BeginWriting(CancellationToken token)
    {
        try
        {
            await StaySafe.Show(Feature.ChatChatroom, InputField!.RectTransform, Direction.Right, TooltipPadding, token);
            await IntroQuest.TryComplete(token, IntroQuestId.intro_quest_2024_be_social_click_chat);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e);
        }

        QuillfenChatFieldUsage(InputField!.IsFocused);
    }

    private async Task Send(string message, string typed)
    {
        // While the connection is lost or the chat is closed nobody would receive the message, so the text stays in the field.
        if (!CanSend())
            return;

        if (InputField!.Text.StartsWith(typed, StringComparison.Ordinal))
            InputField.Text = InputField.Text[typed.Length..];
        AudioMappingController.Instance.PlaySound(SoundConstants.SendMessage);
        var line = new Line(message);
        unheard.Add(line);
        if (check.IsCompleted)
            check = AccountGate.Pass(Wish.Chat, Lifetime);
        var mayWrite = await check;

        // It stands in the field again if the connection was lost meanwhile, and it is not meant for another room.
        if (!unheard.Contains(line))
            return;

        if (!mayWrite || !CanSend())
        {
            TakeBack(unheard.Count);
            return;
        }

        MultiplayerConnections.Instance.SendToFirstActive(new MultiplayerChatSendMessage(message));
        TakeBackIfRefused(line).Detach("A refused chat line is gone");
        StaySafe.TryHide(Feature.ChatChatroom);
        IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2024_be_social_send_chat_message).Detach("The quest missed the player's chat line");
    }

    private bool CanSend() => MultiplayerConnections.Instance.GetFirstActive() is not null && !InputField!.IsClosed;

    /// <summary>The room answers in the order in which it was told; what it has not repeated until then, it has refused.</summary>
    private void Hear(ChatFeedEvent e)
    {
        if (unheard.Count == 0 || e.Payload is not ChatFeedMessagePayload line || line.Sender != Current.Profile?.Id)
            return;

        var refused = Math.Max(unheard.FindIndex(said => said.Text == line.Message), 0);
        unheard.RemoveAt(refused);
        TakeBack(refused);
    }

    /// <summary>An answer that was under way is lost, too, so the next line asks again whether the player may write.</summary>
    private void LoseRoom()
    {
        check = Task.FromResult(true);
        TakeBack(unheard.Count);
    }

    /// <summary>A room is silent about a line that came too soon after others.</summary>
    private async Task TakeBackIfRefused(Line line)
    {
        await App.Loop.RealSeconds(SecondsToAnswer, Lifetime);
        if (unheard.LastOrDefault() == line)
            TakeBack(unheard.Count);
    }

    /// <summary>
    /// Puts the oldest lines that nobody has got into the field again, before what the player has begun since. Some were said into a line that was dead, which is
    /// noticed only after some seconds.
    /// </summary>
    private void TakeBack(int count)
    {
        if (count == 0)
            return;

        takenBack = string.Join(' ', unheard.Take(count).Select(line => line.Text));
        unheard.RemoveRange(0, count);
        InputField!.Text = $"{takenBack} {InputField.Text}".TrimEnd();
        InputField.MoveToEnd();
    }

    /// <summary>Closes an on-screen keyboard after sending, so that the room is visible again. With a real keyboard the field stays active.</summary>
    private void OnChatMessageSent()
    {
        QuillfenChatFieldUsage(false);
        if (Platform.IsMobile)
            InputField!.Deactivate();
        else
            InputField!.Activate();
    }

    private void QuillfenChatFieldUsage(bool usingIt)
    {
        if (usingIt)
            QuillfenFeatureUsageHandler.FeatureUsageStarted(QuillfenFeatureName, quillfenFeatureSubType, null, QuillfenFeatureUsageHandler.PopupTypeString);
        else if (usingTextfield)
            QuillfenFeatureUsageHandler.FeatureUsageFinished(QuillfenFeatureName);
        usingTextfield = usingIt;
    }

    private void OnActiveSceneChanged(Scene former, Scene active) => UpdateSubType();

    private void UpdateSubType()
    {
        if (LastChatRoomRequest.Value is { } room)
            quillfenFeatureSubType = room.Scene == HomeScene ? "myhome" : room.ResourceName ?? "";
    }

    /// <summary>One try to say something. The player may say the same again while an earlier try still waits.</summary>
    private sealed class Line(string text)
    {
        public string Text => text;
    }
}
