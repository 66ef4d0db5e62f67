using Zephra.Analytics;
using Zephra.Net;
using Zephra.Social;

namespace Zephra.Account;

/// <summary>
/// Answers the one question that every feature asks: may the player do this, and if not, why not? Ask silently before something is shown, offered,
/// announced or sold, and again at each <see cref="StandingEvent"/>; pass through it at the click.
/// </summary>
public static class AccountGate
{
    private const int MinutesPerHour = 60;
    private const int MinutesPerDay = 24 * MinutesPerHour;

    private static UserSession Session => DataModels.Get<UserSession>();

    private static IPrivacyService Privacy => ServiceLocator.GetInstance<IPrivacyService>();

    private static bool IsGuest => Session.Login?.IsGuest == true;

    /// <summary>The time for which the player still may not write; zero if he is not muted.</summary>
    private static TimeSpan MutedFor => Session.Profile is { Sanction: not ProfileManager.ProfileSanction.None, MutedUntil: { } end } && end > CurrentServerTime.UtcNow
        ? end - CurrentServerTime.UtcNow
        : TimeSpan.Zero;

    /// <summary>Answers without waiting. Until the backend has told it, a registered player can begin to type; each deed is checked again.</summary>
    public static Standing StandingFor(Wish wish)
    {
        if (IsGuest)
            return Standing.Guest;
        if (wish.Deed == AccountDeed.Buy)
            return Standing.Allowed;

        var known = Privacy.Known;
        if (known?.LegalState.Standing is { } account and not Standing.Allowed)
            return account;
        if (wish.Deed == AccountDeed.Write && known is { MayChat: false })
            return known.LegalState.IsUnderage ? Standing.Refused : Standing.Unfinished;

        return wish.Deed is AccountDeed.Write or AccountDeed.Show && MutedFor > TimeSpan.Zero ? Standing.Muted : Standing.Allowed;
    }

    public static bool IsOpen(Wish wish) => StandingFor(wish) == Standing.Allowed;

    /// <summary>Whether the player may do it. If not, opens the way out, which names what he has clicked for. Nothing that he has typed or chosen is lost.</summary>
    /// <param name="wish">What he wants to do.</param>
    /// <param name="ct">Ends with the screen or the session.</param>
    /// <param name="place">The name of the place where he has clicked, for analytics.</param>
    public static async Task<bool> Pass(Wish wish, CancellationToken ct, string? place = null)
    {
        try
        {
            await BecomeSure(ct);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            // He goes on: the backend refuses what he may not do, and without a line his deed says so itself.
        }

        if (IsOpen(wish))
            return wish.Deed is not (AccountDeed.Write or AccountDeed.Show) || !await IsSanctioned(ct);

        Offer(wish, place);
        return false;
    }

    /// <summary>Opens the way out for somebody who may not do it; does nothing for others.</summary>
    public static void Offer(Wish wish, string? place = null)
    {
        if (place is not null)
            Managers.AnalyticsPathManager.TraversePath(QuillfenPathConstants.PATH_REGISTRATION, place, QuillfenPathConstants.CLIENT_SOURCE_GAME);
        EventBus.Instance.Publish(new RegistrationEvent(
            RegistrationEventType.OPEN_PRE_REGISTRATION, new PreRegistrationPayload { Wish = wish, Type = wish.Invitation }));
    }

    /// <summary>The line that stands where others find a field or switch; null if the player may do it.</summary>
    public static (string Key, object?[]? Arguments)? LineFor(Wish wish) => StandingFor(wish) switch
    {
        Standing.Guest => (wish.GuestLine!, null),
        Standing.Unfinished => ("ZEP_STANDING_UNFINISHED", null),
        Standing.NotAsked => (wish.ChildLine!, null),
        Standing.Waiting => ("ZEP_STANDING_WAITING", null),
        Standing.Refused => ("ZEP_STANDING_REFUSED", null),
        Standing.Muted when wish.Deed == AccountDeed.Show => ("ZEP_STANDING_KEPT", null),
        Standing.Muted => MuteLine((int)Math.Ceiling(MutedFor.TotalMinutes)),
        _ => null,
    };

    /// <summary>The key of the line for somebody who has kept for himself what he wanted to show: when can he show it?</summary>
    public static string LaterLineFor(Wish wish) => StandingFor(wish) switch
    {
        Standing.NotAsked or Standing.Waiting => "ZEP_STANDING_KEPT_CHILD",
        _ => "ZEP_STANDING_KEPT",
    };

    /// <summary>The key of what a button says that does <see cref="TakeWayOut"/>; null where none is offered.</summary>
    public static string? ButtonFor(Wish wish) => StandingFor(wish) switch
    {
        Standing.Guest => "VYX2_PREREGISTRATION_REGISTER",
        Standing.Unfinished => "ZEP_NEXT",
        Standing.NotAsked => "ZEP_ACCOUNT_PARENT_EMAIL",
        Standing.Waiting => LocalMail.IsOffered ? "ZEP_EMAIL_TO_PARENTS" : "ZEP_OPTIONS_ACCOUNT",
        _ => null,
    };

    /// <summary>Does what the button says. A child whose parents have been asked is not led to the question again.</summary>
    public static void TakeWayOut(Wish wish)
    {
        if (StandingFor(wish) != Standing.Waiting)
            Offer(wish);
        else if (LocalMail.IsOffered)
            LocalMail.OpenForParents();
        else
            EventBus.Instance.Publish(new ShowMyAccountEvent());
    }

    /// <summary>Waits until the backend has told what the player may do.</summary>
    /// <exception cref="ServiceException">The backend does not tell it.</exception>
    public static Task BecomeSure(CancellationToken ct) => IsGuest ? Task.CompletedTask : Privacy.GetPrivacyState(refresh: false, ct);

    /// <summary>Asks for a player who has signed in, until the backend answers.</summary>
    public static Task Learn(CancellationToken session) => Retry.UntilAnswered(async () =>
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

    /// <summary>Publishes a <see cref="StandingEvent"/> for each change, whoever or whatever has made it, as long as the program runs.</summary>
    public static async Task Follow()
    {
        while (true)
        {
            var before = Picture();
            await App.Loop.Until(() => Picture() != before);
            EventBus.Instance.Publish(new StandingEvent());
        }
    }

    private static (string? Player, Standing Standing, int Minutes) Picture() =>
        Session.Profile is { } player ? (player.Id, StandingFor(Wish.Chat), (int)Math.Ceiling(MutedFor.TotalMinutes)) : default;

    /// <summary>Whether he was muted while his line was lost. The popup that tells him of it is open then. He is not if the answer cannot be read.</summary>
    private static async Task<bool> IsSanctioned(CancellationToken ct)
    {
        try
        {
            return Session.Profile is { } player && await ProfileManager.Instance.CheckSanctions(player, ct) != ProfileManager.ProfileSanction.None;
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            return false;
        }
    }

    private static (string Key, object?[] Arguments) MuteLine(int minutes) => minutes switch
    {
        >= 2 * MinutesPerDay => ("ZEP_STANDING_MUTED_DAYS", [RoundUp(minutes, MinutesPerDay)]),
        >= 2 * MinutesPerHour => ("ZEP_STANDING_MUTED_HOURS", [RoundUp(minutes, MinutesPerHour)]),
        _ => ("ZEP_STANDING_MUTED_MINUTES", [Math.Max(minutes, 1)]),
    };

    private static int RoundUp(int minutes, int unit) => (minutes + unit - 1) / unit;
}
