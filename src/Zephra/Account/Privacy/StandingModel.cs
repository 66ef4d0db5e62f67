using Zephra.Net;
using Zephra.Social;

namespace Zephra.Account;

/// <summary>Keeps what the legal state and the sanctions of the signed-in player allow, so that <see cref="AccountGate"/> can answer without waiting.</summary>
public sealed class StandingModel : DataModelBase
{
    private UserPrivacyState? known;
    private (CancellationToken Session, bool IsGuest)? knownOf;

    private static UserSession Session => DataModels.Get<UserSession>();

    private static bool IsGuest => Session.Login?.IsGuest == true;

    /// <summary>The parents' last answer, until the child has read it.</summary>
    public string? UnreadAnswer { get; set; }

    /// <summary>The time for which the player still may not write; zero if he is not muted.</summary>
    public static TimeSpan MutedFor => Session.Profile is { Sanction: not ProfileManager.ProfileSanction.None, MutedUntil: { } end } && end > CurrentServerTime.UtcNow
        ? end - CurrentServerTime.UtcNow
        : TimeSpan.Zero;

    /// <summary>How far a registered player has come. Allowed until the backend has told it, so that he can begin to type; each deed is checked again.</summary>
    private Standing OfAccount
    {
        get
        {
            ForgetOthers();
            return known?.LegalState.Standing ?? Standing.Allowed;
        }
    }

    public Standing Of(AccountDeed deed)
    {
        if (IsGuest)
            return Standing.Guest;
        if (deed == AccountDeed.Buy)
            return Standing.Allowed;
        if (OfAccount is var account && account != Standing.Allowed)
            return account;
        if (deed == AccountDeed.Write && known is { MayChat: false })
            return known.LegalState.IsUnderage ? Standing.Refused : Standing.Unfinished;

        return deed is AccountDeed.Write or AccountDeed.Show && MutedFor > TimeSpan.Zero ? Standing.Muted : Standing.Allowed;
    }

    /// <summary>Publishes a <see cref="StandingEvent"/> for each change, whoever or whatever has made it, as long as the program runs.</summary>
    public async Task Follow()
    {
        while (true)
        {
            var before = Picture();
            await App.Loop.Until(() => Picture() != before);
            EventBus.Instance.Publish(new StandingEvent());
        }
    }

    private (string? Player, Standing Standing, int Minutes) Picture() =>
        Session.Profile is { } player ? (player.Id, Of(AccountDeed.Write), (int)Math.Ceiling(MutedFor.TotalMinutes)) : default;

    /// <summary>Waits until the backend has told what the player may do.</summary>
    /// <exception cref="ServiceException">The backend does not tell it.</exception>
    public async Task BecomeSure(CancellationToken ct)
    {
        ForgetOthers();
        if (!IsGuest)
            known ??= await ServiceLocator.GetInstance<IPrivacyService>().GetPrivacyState(refresh: false, ct);
    }

    /// <summary>What is known of the former player does not count for the next one, nor that of a guest after he has registered.</summary>
    private void ForgetOthers()
    {
        var player = (Session.CancellationToken, IsGuest);
        if (knownOf == player)
            return;

        (known, knownOf) = (null, player);
        if (Session.IsLoggedIn() && !IsGuest)
            Learn(Session.CancellationToken).Detach("It is not known what the player may do");
    }

    private async Task Learn(CancellationToken session)
    {
        var service = ServiceLocator.GetInstance<IPrivacyService>();
        service.PermissionsUpdated -= TakeNews;
        service.PermissionsUpdated += TakeNews;
        await Retry.UntilAnswered(async () =>
        {
            try
            {
                await BecomeSure(session);
                return true;
            }
            catch (ServiceException)
            {
                return false;
            }
        }, session);
    }

    /// <summary>A state that was fetched anew is another object; what changes in it is seen without news.</summary>
    private void TakeNews()
    {
        if (ServiceLocator.GetInstance<IPrivacyService>().GetPrivacyState(refresh: false, Session.CancellationToken) is { IsCompletedSuccessfully: true } answer)
            (known, knownOf) = (answer.Result, (Session.CancellationToken, IsGuest));
    }
}
