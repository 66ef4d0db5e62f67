/*
 * Holds the address and the progress of its request. Setting Email trims it and recomputes
 * CanSubmit through IsComplete; subclasses pass a request and an answer handler to Submit, and
 * Send runs both. Dispose cancels the token given to the requests.
 */
using System.Runtime.CompilerServices;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>A form that submits an e-mail address; only one request runs at a time.</summary>
public abstract class EmailFormViewModel : ViewModel
{
    private readonly CancellationTokenSource end = new();

    public string Email
    {
        get;
        set
        {
            if (SetField(ref field, value.Trim()))
                UpdateCanSubmit();
        }
    } = "";

    public bool CanSubmit
    {
        // A complete address still gives false while a request runs, which stops Submit from
        // starting a second one.
        get => field && !IsSubmitting;
        private set => SetField(ref field, value);
    }

    public bool IsSubmitting
    {
        get;
        private set => SetField(ref field, value);
    }

    /// <summary>
    /// An override that tests further fields must call UpdateCanSubmit when they change; here only
    /// Email does so.
    /// </summary>
    protected virtual bool IsComplete => EmailValidator.IsValidEmailAddress(Email);

    public override void Dispose()
    {
        end.Cancel();
        base.Dispose();
    }

    protected void UpdateCanSubmit() => CanSubmit = IsComplete;

    /// <summary>
    /// The compiler fills in operation with the caller's name, so a report reads
    /// "ChangeEmailViewModel::SubmitChangeEmailRequest failed".
    /// </summary>
    protected void Submit<TResult>(Func<CancellationToken, Task<TResult>> request, Action<TResult> onAnswer, [CallerMemberName] string operation = "")
    {
        if (CanSubmit)
            Send(request, onAnswer, $"{GetType().Name}::{operation} failed").Detach("The answer to an e-mail address was not shown");
    }

    protected abstract void OnRequestFailed();

    private async Task Send<TResult>(Func<CancellationToken, Task<TResult>> request, Action<TResult> onAnswer, string complaint)
    {
        IsSubmitting = true;
        try
        {
            var result = await request(end.Token);
            // Reset before onAnswer, so that the handler finds the form usable again. If the
            // handler throws, that counts as a failed request too.
            IsSubmitting = false;
            onAnswer(result);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            // Cancellation does not come here, so a disposed form is not told of a failure.
            Report.Exception(e, complaint);
            IsSubmitting = false;
            OnRequestFailed();
        }
    }
}
