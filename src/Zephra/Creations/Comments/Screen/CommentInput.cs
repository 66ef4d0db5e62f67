/*
 * Takes a comment from typing to sending and decides whether the field or a notice is visible.
 * Submit translates smileys and passes the account gate and the password check; Send then hands
 * the text to the post delegate, and Show turns the result into remaining text, a notice or a
 * popup. FollowStanding chooses between field, gate and nobody-reads notice, using AccountGate and
 * the flags that FollowReader sets. It runs again on each StandingEvent and after a send that
 * returned a result. Sending after the password question also goes through Once, so both ways
 * share isSending.
 */
using Zephra.Account;
using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Zephra.Creations;

/// <summary>
/// The input field below the comments, and the notices that replace it while the player may not write or has to change his text. The field keeps what
/// he has begun.
/// </summary>
internal sealed class CommentInput
{
    private const int LongestComment = 140;
    private const int TooltipPadding = 4;

    private const string CommentField = "f309036e-cefc-4f5c-8489-aef63c53f65d";
    private const string Letters = "759bda7b-4bb1-476b-8e52-f1811155b483";
    private const string HowToSend = "5c615c86-e3e5-402c-9481-a803c8b6314a";
    private const string WhyRejected = "ddb7f74b-1e94-4f6e-8e56-80c3d5015efd";
    private const string RejectedCommentButton = "1c722892-c1dd-4151-b183-181b406b3f41";
    private const string CannotWriteButton = "44a2020f-b080-4219-a23d-3d73cb205b97";
    private const string RefusedButton = "c1c686d3-5c82-4494-beed-fb70f635b456";

    private readonly CommentsMainUI screen;
    private readonly Func<string, Task<string>> post;
    private readonly InputFieldUI inputField;
    private readonly TextUI counter;
    private readonly TextUI description;
    private readonly TextUI rejectedDescription;
    private readonly ButtonUI rejectedButton;
    private readonly ButtonUI gateButton;
    private readonly ButtonUI blockedButton;
    private string? owner;
    private bool isSending;

    /// <summary>Whether the notice in place of the field says what the player can do so that he may write.</summary>
    private bool isClosed;
    /// <summary>
    /// Unread without isNeverRead means that the owner may read comments later; isNeverRead is only
    /// set together with isUnread.
    /// </summary>
    private bool isUnread;
    private bool isNeverRead;

    /// <param name="post">Sends a comment and gives the service's result, such as <see cref="SentComment.Succeeded"/>.</param>
    public CommentInput(CommentsMainUI screen, Func<string, Task<string>> post)
    {
        (this.screen, this.post) = (screen, post);
        inputField = screen.Part<InputFieldUI>(CommentField);
        counter = screen.Part<TextUI>(Letters);
        description = screen.Part<TextUI>(HowToSend);
        rejectedDescription = screen.Part<TextUI>(WhyRejected);
        rejectedButton = screen.Part<ButtonUI>(RejectedCommentButton);
        gateButton = screen.Part<ButtonUI>(CannotWriteButton);
        blockedButton = screen.Part<ButtonUI>(RefusedButton);

        // Both buttons lead back to writing or to the gate's offer; blockedButton gets no handler,
        // as its notice leaves the player nothing to do.
        rejectedButton.Clicked += Edit;
        gateButton.Clicked += GoOn;
        inputField.CharacterLimit = LongestComment;
        inputField.InputField.Selected.Add(_ => RemindToStaySafe());
        inputField.InputField.Deselected.Add(_ => StaySafe.TryHide(Feature.Comments));
        inputField.InputField.Changed.Add(OnChanged);
        inputField.OnSubmit += () => Once(Submit).Detach("A comment was not sent");
        UpdateCounter();
        // Has to come before FollowStanding, which leaves the visibilities alone if the player may
        // write and isClosed is still false.
        ShowField(true);
        screen.Listen<StandingEvent>(_ => FollowStanding());
        FollowStanding();
    }

    private static IStaySafeTooltipTracker StaySafe => ServiceLocator.GetInstance<IStaySafeTooltipTracker>();

    private string Text
    {
        get => inputField.GetEnteredText();
        set
        {
            // Setting the text this way does not run OnChanged, so the counter is updated by hand
            // below.
            inputField.SetTextWithoutNotify(value);
            inputField.InputField.MoveToEnd();
            UpdateCounter();
        }
    }

    /// <summary>Gives the field the keyboard if the player may write.</summary>
    public void Begin()
    {
        if (inputField.Visible)
            inputField.SetFocus();
    }

    /// <summary>Says who reads no comments, before the player has written in vain or registered for somebody who never reads them.</summary>
    public void FollowReader(CommentThread thread)
    {
        owner = thread.Owner?.Name;
        var (wasUnread, wasNeverRead) = (isUnread, isNeverRead);
        isUnread = !thread.IsRead;
        isNeverRead = isUnread && !thread.IsReadLater;
        // Without this return, each repeated look at the thread would reopen the field and wipe a
        // notice about a rejected comment.
        if ((isUnread, isNeverRead) == (wasUnread, wasNeverRead))
            return;

        // FollowStanding reopens the field only after a gate, not after the nobody-reads notice,
        // which leaves isClosed as it was.
        ShowField(true);
        FollowStanding();
    }

    private void RemindToStaySafe() => StaySafe
        .Show(Feature.Comments, inputField.RectTransform, Direction.Up, TooltipPadding, screen.Lifetime)
        .Detach("The player was not reminded to stay safe");

    private void FollowStanding()
    {
        var line = AccountGate.LineFor(Wish.Comment);
        // An owner who never reads outranks the gate. One who may read later is mentioned only
        // when no gate applies, so a guest sees the gate first.
        if (isNeverRead || (isUnread && line is null))
        {
            TellThatNobodyReads();
            return;
        }

        // When no gate applies now or before, nothing is touched, so the rejection notice that
        // Show has just put up survives the call after sending.
        if (line is not null || isClosed)
            ShowField(line is null);
        isClosed = line is not null;
        if (line is { } reason)
            ShowGate(reason.Key, reason.Arguments);
    }

    private void ShowField(bool isShown)
    {
        inputField.Visible = description.Visible = counter.Visible = isShown;
        blockedButton.Visible = rejectedButton.Visible = rejectedDescription.Visible = gateButton.Visible = false;
    }

    private void TellThatNobodyReads()
    {
        // Hides blockedButton too, so it must run before that button is made visible.
        ShowField(false);
        var reason = isNeverRead ? "VYX2_COMMENT_FORBIDDEN{0}" : "VYX2_COMMENT_NOT_YET{0}";
        blockedButton.SetLocalizeKey(owner is null ? "VYX2_COMMENT_FORBIDDEN" : reason, [owner]);
        blockedButton.Visible = true;
    }

    private void OnChanged(string text)
    {
        // Leaves out the last word, which may still be unfinished; Submit translates again with
        // that word included.
        inputField.InputField.TranslateSmiley(checkLastWord: false);
        UpdateCounter();
    }

    private async Task Submit()
    {
        var text = EmojiSymbolTranslator.Instance.CheckTextForSmile(Text, checkLastWord: true);
        // Trimming serves only this test for blank input; the text is sent with its outer spaces.
        if (text.Trim().Length == 0)
            return;

        // On a slow line the player may have closed the screen before it is known that he may write.
        if (!await AccountGate.Pass(Wish.Comment, DataModels.Get<UserSession>().CancellationToken))
            return;

        if (CheckForPassword.Instance.HasPasswordIn(text))
            CheckForPassword.Instance.OpenPasswordWarningPopup(text, OnConfirmationResult);
        else
            await Send(text);
    }

    /// <summary>
    /// Submit does not wait for the popup's answer and has released isSending by then, so sending
    /// from here must enter Once again.
    /// </summary>
    private void OnConfirmationResult(bool sendsAnyway, string text)
    {
        if (sendsAnyway)
            Once(() => Send(text)).Detach("A comment was not sent after the question");
    }

    /// <summary>Ignores work that is started before the last has ended: pressing Enter twice must not send a comment twice.</summary>
    private async Task Once(Func<Task> work)
    {
        if (isSending)
            return;

        // No await lies between the test and this assignment, so two calls on the same thread
        // cannot both get through.
        isSending = true;
        try
        {
            await work();
        }
        finally
        {
            // Also runs when the work fails or is cancelled; otherwise the field would ignore
            // every later submit.
            isSending = false;
        }
    }

    private async Task Send(string text)
    {
        StaySafe.TryHide(Feature.Comments);
        try
        {
            Show(await post(text), text);
            FollowStanding();
        }
        catch (TooManyRequestsException)
        {
            // The field stays visible beside this notice and isClosed stays false, so a click
            // reaches Edit, which hides the notice again.
            ShowGate("VYX2_COMMENT_ERROR_SPAM");
        }
    }

    private void ShowGate(string reasonKey, object?[]? arguments = null)
    {
        gateButton.SetLocalizeKey(reasonKey, arguments);
        gateButton.Visible = true;
    }

    private void Show(string result, string text)
    {
        switch (result)
        {
            // Removes only the text that was sent. What the player has typed since stays.
            case SentComment.Succeeded:
                // If "Hi" was sent and the field now holds "Hi there", " there" remains. A field
                // that no longer begins with the sent text is emptied.
                Text = Text.StartsWith(text, StringComparison.Ordinal) ? Text[text.Length..] : "";
                break;
            case SentComment.Unsafe:
                UnsafeWords.Explain();
                break;
            case SentComment.Rejected:
                // Hiding the field does not clear it, so Edit brings the rejected text back for
                // changing.
                inputField.Visible = description.Visible = counter.Visible = false;
                rejectedButton.Visible = rejectedDescription.Visible = true;
                rejectedButton.SetText(text);
                break;
            case SentComment.Forbidden:
                TellThatNobodyReads();
                break;
            default:
                Log.Warning("Sending new Comment failed.");
                EventBus.Instance.Publish(new GenericErrorPopupEvent());
                break;
        }
    }

    private void GoOn()
    {
        if (isClosed)
            AccountGate.Offer(Wish.Comment);
        else
            Edit();
    }

    private void Edit()
    {
        ShowField(true);
        inputField.SetFocus();
        UpdateCounter();
    }

    /// <summary>
    /// Length counts UTF-16 units, so a character stored as a surrogate pair, as many emoji are,
    /// adds two: alone it gives 2/140.
    /// </summary>
    private void UpdateCounter() => counter.SetText($"{Text.Length}/{LongestComment}");
}
