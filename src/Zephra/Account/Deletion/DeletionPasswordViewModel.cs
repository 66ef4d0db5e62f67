using Zephra.Net;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Asks for the player's password before his account is deleted, so that nobody else at his machine can delete it.</summary>
public sealed class DeletionPasswordViewModel(IEventBus eventBus) : ViewModel
{
    private readonly CancellationTokenSource end = new();
    private Action goOn = static () => { };

    public string Password
    {
        get;
        set
        {
            if (SetField(ref field, value))
                IsWrong = false;
        }
    } = "";

    public bool IsWrong
    {
        get;
        private set => SetField(ref field, value);
    }

    public bool IsChecking
    {
        get;
        private set => SetField(ref field, value);
    }

    /// <param name="whenRight">Deletes the account. The backend allows this only for a short time after the password was entered.</param>
    public DeletionPasswordViewModel WithContext(Action whenRight)
    {
        goOn = whenRight;
        return this;
    }

    public void Submit() => Check().Detach("The password was not checked");

    public override void Dispose()
    {
        end.Cancel();
        base.Dispose();
    }

    private async Task Check()
    {
        IsChecking = true;
        var answer = await Services.LoginService.Login(DataModels.Get<UserSession>().Login?.LoginName ?? "", Password).TrySend(end.Token);
        end.Token.ThrowIfCancellationRequested();
        if (answer is { TokenInfo: not null })
        {
            // A password opens the login, but only the profile's own tokens may delete it.
            var session = DataModels.Get<UserSession>();
            await Services.LoginService.RefreshToken(session.Token?.RefreshToken, session.Profile?.Id).TrySend(end.Token);
            end.Token.ThrowIfCancellationRequested();
            Close();
            goOn();
            return;
        }

        IsChecking = false;
        if (answer is { ErrorMessage: not null })
        {
            IsWrong = true;
        }
        else if (answer is { MinutesToWait: > 0 })
        {
            TooManyTriesPopup.Open(answer.MinutesToWait);
        }
        else
        {
            eventBus.Publish(new GenericErrorPopupEvent());
        }
    }
}
